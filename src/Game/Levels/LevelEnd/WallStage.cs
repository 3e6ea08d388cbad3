using Engine;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// A part of the end wall. Once the crowd has broken through it, its other blocks give way, and before the next part the crowd can change its
/// lane.
/// </summary>
/// <param name="start">How many layers of the wall stand in front of it.</param>
public sealed class WallStage(int start, WallStage? previous) : SceneObject
{
    /// <summary>In metres from the crowd's front to the middle of the first blocks. Nearer, it can no longer change its lane.</summary>
    private const float FinalDistance = 1.9f;

    public int Start => start;

    public List<LevelEndLayer> Layers { get; } = [];

    /// <summary>By lane; empty if the lanes are alike.</summary>
    public List<LaneSign> Signs { get; } = [];

    public WallStage? Previous => previous;

    public WallStage? Next { get; set; }

    /// <summary>Null while the crowd can still choose.</summary>
    public LaneSign? Taken { get; private set; }

    public bool IsBroken { get; private set; }

    /// <summary>True while the crowd has to stay in its lane, even where stray shots have broken the blocks beside it.</summary>
    public bool IsClosed => Taken != null && !IsBroken;

    /// <summary>What its blocks have paid, with the player's income.</summary>
    public float PaidCoins
    {
        get
        {
            float coins = 0;
            foreach (var layer in Layers)
            {
                foreach (var block in layer.Hexagons)
                {
                    coins += block.Prize.PaidCoins;
                }
            }

            return coins * CurrencyManager.Instance.GetIncomeMultiplier(CurrencyType.Coin);
        }
    }

    /// <summary>True if the crowd has got here, or its lane in the part before leads here and no block holds it up.</summary>
    public bool IsInReach => previous == null || previous.IsBroken || (previous.Taken is { } lane && lane.Layers >= start && !lane.FindHeld(out _).HasHeld);

    /// <summary>False behind the last part that mattered: the few warriors who are left would hardly scratch the next one.</summary>
    public bool IsWorthReaching
    {
        get
        {
            foreach (var sign in Signs)
            {
                if (sign.IsWorthTaking)
                {
                    return true;
                }
            }

            return previous == null;
        }
    }

    /// <summary>True if the crowd has something to choose here, and is so near.</summary>
    /// <param name="distance">In metres.</param>
    public bool IsWithin(PlayerManager player, float distance) => IsInReach && IsWorthReaching && Layers[0].WorldPosition.Z - player.WorldPosition.Z < distance;

    /// <summary>The first block of the lane that is easiest to break.</summary>
    public Hexagon Weakest => FindFirstBlock(static block => -block.InitialHealth);

    /// <summary>The first block of the lane with the most coins.</summary>
    public Hexagon Richest => FindFirstBlock(static block => block.Prize.Coins);

    /// <summary>The sign of the lane that a crowd at this place across the road is in.</summary>
    public LaneSign? FindSign(float x) => Signs.Count > 0 && Layers[0].FindNearest(x) is { } block ? Signs[Layers[0].Hexagons.IndexOf(block)] : null;

    /// <summary>
    /// What stands beside the crowd's lane waits until the crowd has taken it. Strong crowds break blocks from afar, and the lanes that their signs
    /// still offer must not vanish.
    /// </summary>
    protected override void Update()
    {
        if (IsBroken || LevelManager.Instance.CurrentLevel?.Player is not { IsKilled: false } player)
        {
            return;
        }

        var crowd = player.GetCrowdController();
        float front = player.WorldPosition.Z + crowd.GetFront();
        if (Taken == null && Layers[0].WorldPosition.Z - front < FinalDistance && FindSign(player.WorldPosition.X) is { } sign)
        {
            Taken = sign;
            sign.Promise(player);
        }

        if (Taken != null && IsFree(Taken, player.WorldPosition.Z + crowd.GetFirst()))
        {
            IsBroken = true;
            Taken.PayMissingCoins();
            GiveWay();
        }
    }

    /// <summary>The one with the highest value. <c>MaxBy</c> would allocate.</summary>
    private Hexagon FindFirstBlock(Func<Hexagon, float> getValue)
    {
        var best = Layers[0].Hexagons[0];
        foreach (var block in Layers[0].Hexagons)
        {
            if (getValue(block) > getValue(best))
            {
                best = block;
            }
        }

        return best;
    }

    /// <summary>True if nothing is left of the lane before the first fighter.</summary>
    private static bool IsFree(LaneSign sign, float first)
    {
        for (var block = sign.FirstBlock; block != null; block = block.Behind)
        {
            if (block.IsStanding && block.WorldPosition.Z > first - Hexagon.Radius)
            {
                return false;
            }
        }

        return true;
    }

    private void GiveWay()
    {
        if (Next == null)
        {
            return;
        }

        RunSounds.Current.Explosion.Play();
        CameraManager.Shake(0.25f);
        for (int i = 0; i < Layers.Count; i++)
        {
            foreach (var block in Layers[i].Hexagons)
            {
                block.GiveWay(delay: i * 0.02f);
            }
        }
    }
}
