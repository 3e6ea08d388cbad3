/*
 * Tests independent helpers for text, numbers, colours, vectors, grids, drop chances and movement.
 * Most are pure calculations checked against worked values. The grid and movement tests add
 * objects to a scene, and the movement test also runs the host created for each test.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Extras;

namespace Game.Tests.Extras;

public sealed class HelperExtrasTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Units are steps of 1024, so 1536 B is 1.50 KB. The unit is chosen before rounding: one byte
    /// below a gigabyte still reads 1024.00 MB.
    /// </summary>
    [Theory]
    [InlineData(1023, "1023 B")]
    [InlineData(1536, "1.50 KB")]
    [InlineData(1048576, "1.00 MB")]
    [InlineData(1073741823, "1024.00 MB")]
    [InlineData(1073741824, "1.00 GB")]
    public void FormatsByteSizes(ulong size, string text) => Assert.Equal(text, StringUtils.FormatSize(size));

    /// <summary>
    /// Ties go away from zero: 1.25 doubled is 2.5, which becomes 3 and so 1.5. Rounding ties to
    /// even would give 1.
    /// </summary>
    [Theory]
    [InlineData(1.2f, 1)]
    [InlineData(1.25f, 1.5f)]
    [InlineData(-1.25f, -1.5f)]
    public void RoundsToHalves(float value, float half) => Assert.Equal(half, value.RoundToMidpoint());

    [Fact]
    public void ChangesOneHsvComponentOfAColor()
    {
        // The HSV value is the largest channel, 0.8. Without saturation all channels take it, and
        // a value of 0.4 halves each channel.
        var orange = new Color(0.8f, 0.4f, 0.2f, 0.5f);
        AssertColor(new(0.8f, 0.8f, 0.8f), orange.WithSaturation(0));
        AssertColor(new(0.4f, 0.2f, 0.1f), orange.WithValue(0.4f));
        AssertColor(new(0.1f, 0.2f, 0.4f), new Color(0.2f, 0.4f, 0.8f).WithValue(0.4f));
    }

    [Theory]
    [InlineData(0, 5, 45)]
    [InlineData(2, -4, 60)]
    [InlineData(-3, 3, 30)]
    public void BallisticVelocityLandsOnTheTarget(float height, float ahead, float angle)
    {
        var target = new Vector3(4, height, ahead);
        var velocity = VectorUtils.CalculateShootPhysics(Vector3.Zero, target, angle);
        // Horizontal speed is constant, so X alone gives the flight time. This needs a target
        // whose X is not zero.
        float time = target.X / velocity.X;
        var landing = velocity * time - Vector3.UnitY * (9.81f * time * time / 2);
        Assert.InRange(Vector3.Distance(target, landing), 0, 0.01f);
    }

    [Fact]
    public void BallisticVelocityIsZeroForAnUnreachableTarget() =>
        Assert.Equal(Vector3.Zero, VectorUtils.CalculateShootPhysics(Vector3.Zero, new(1, 50, 0), 20));

    [Fact]
    public void TilePositionsRespectGridCentering()
    {
        var centred = new Grid();
        var cornered = new Grid { CenterX = false, CenterY = false };
        Scenes.Add(new SceneObject { Components = [centred, cornered] });
        Assert.Equal(new Vector3(-1, -1, 0), centred.GetTilePosition(0, 0));
        Assert.Equal(new Vector3(0.5f, 0.5f, 0), cornered.GetTilePosition(0, 0));
    }

    [Fact]
    public void DropChancesFollowTheWeightsAndWhatIsLeftOfEachRarity()
    {
        var (common, rare) = (new Rarity(), new Rarity());
        var set = new RaritySet { WeightedRarities = [new() { Rarity = common, Weight = 3 }, new() { Rarity = rare, Weight = 1 }] };
        var chances = set.CalculateRaritiesDropChance(new() { [common] = 2, [rare] = 4 });
        // Each weight is multiplied by the number left: 3 * 2 = 6 and 1 * 4 = 4, hence 6/10 and
        // 4/10.
        Assert.Equal((0.6f, 0.4f), (chances[common], chances[rare]));
        // With nothing left the total is zero, and the chance must be 0 rather than NaN.
        Assert.Equal(0, set.CalculateRaritiesDropChance(new() { [common] = 0 })[common]);
    }

    [Fact]
    public void ANewMovementReplacesTheOneBeforeOfItsKindOnly()
    {
        var slerper = new TweenSlerper { Normal = new(0, 5, 0) };
        var obj = Scenes.Add(new SceneObject { LocalPosition = new(0, 1, 0), Components = [slerper] });
        slerper.LerpToScale(new(2), 0.5f);
        slerper.SlerpToLocalPosition(new(9, 1, 0), 0.5f);
        _host.Run(0.1f);
        // Replaces the unfinished move to (9, 1, 0), while the scaling started earlier must still
        // reach 2.
        slerper.SlerpToLocalPosition(new(0, 1, 4), 0.2f);
        _host.Run(1);
        Assert.InRange(Vector3.Distance(new(0, 1, 4), obj.LocalPosition), 0, 0.001f);
        Assert.Equal(new Vector3(2), obj.LocalScale);
    }

    private static void AssertColor(Color expected, Color actual)
    {
        Assert.Equal(expected.R, actual.R, 3);
        Assert.Equal(expected.G, actual.G, 3);
        Assert.Equal(expected.B, actual.B, 3);
        Assert.Equal(expected.A, actual.A);
    }
}
