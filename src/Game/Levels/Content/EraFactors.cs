namespace Game.Levels;

/// <summary>Tunes one era's difficulty on top of its scale, without regenerating its levels.</summary>
public sealed class EraFactors
{
    /// <summary>Multiplies the health of the era's wall layers, which also open the next era's wall.</summary>
    public float Wall = 1;

    /// <summary>
    /// Multiplies the health of the wall's first layer once more, and that of the next ones by less and less. Below 1, an era's first run
    /// breaks more than a layer or two.
    /// </summary>
    public float WallFront = 1;

    /// <summary>
    /// Further layers of the wall. They divide its health, coins and diamonds into smaller steps, so that twice the strength always gets
    /// visibly further, also where <see cref="WallFront"/> makes the first layers much weaker than the last.
    /// </summary>
    public int WallSteps;

    /// <summary>
    /// The share of the wall, behind its front, where the health grows less from layer to layer. There, each run gets visibly further than the
    /// one before, and few end just before the next era.
    /// </summary>
    public float DenseShare = 0.5f;

    /// <summary>How much it grows there, as the exponent of the growth before.</summary>
    public float DenseGrowth = 0.6f;

    /// <summary>Multiplies what the weaker layers of the wall pay, so that an era's first runs buy enough although they break few of them.</summary>
    public float FrontPay = 1;

    /// <summary>
    /// How fast the pay of these layers grows with their health, as an exponent. At 0 they all pay the same, and an era's later runs earn little
    /// more than its first ones, while upgrades get ever dearer.
    /// </summary>
    public float FrontPayGrowth;

    /// <summary>Multiplies the health of road enemies, waves and bosses.</summary>
    public float Enemies = 1;

    /// <summary>Multiplies the prices of upgrades. Unlike a tougher wall, this lengthens an era without demanding more than the top levels give.</summary>
    public float Prices = 1;

    /// <summary>
    /// Multiplies the damage that time machines ask for. Without it, the strong crowds of later eras would be at full size from
    /// an era's first run on.
    /// </summary>
    public float Gains = 1;

    /// <summary>Multiplies only the damage for a level of a time machine's warriors, not what a further warrior takes.</summary>
    public float Levels = 1;

    /// <summary>Multiplies the era's damage that the hero and the champions build on, so that they keep up with ever larger crowds.</summary>
    public float Elites = 1;

    /// <summary>
    /// The damage of one shot of the whole crowd that players usually have in the era. The enemies on roads that a repeated timeline borrows from
    /// another era are adjusted by it.
    /// </summary>
    public float Crowd = 1;

    /// <summary>The usual level of the warriors with whom a run begins, less one. Those in time machines begin there too.</summary>
    public int HumanLevel;

    /// <summary>Multiplies the values and dividers of gates. With a higher one, shots add less.</summary>
    public float Gates = 1;

    /// <summary>The factors of a timeline's repetition: each grows with a power of the same number.</summary>
    public EraFactors Grow(EraFactors exponents, float growth) => new()
    {
        Wall = Wall * MathF.Pow(growth, exponents.Wall),
        WallFront = WallFront,
        WallSteps = WallSteps,
        DenseShare = DenseShare,
        DenseGrowth = DenseGrowth,
        FrontPay = FrontPay,
        FrontPayGrowth = FrontPayGrowth,
        Enemies = Enemies * MathF.Pow(growth, exponents.Enemies),
        Prices = Prices * MathF.Pow(growth, exponents.Prices),
        Gains = Gains * MathF.Pow(growth, exponents.Gains),
        Levels = Levels * MathF.Pow(growth, exponents.Levels),
        Elites = Elites * MathF.Pow(growth, exponents.Elites),
        Crowd = Crowd,
        HumanLevel = HumanLevel,
        Gates = Gates * MathF.Pow(growth, exponents.Gates),
    };
}
