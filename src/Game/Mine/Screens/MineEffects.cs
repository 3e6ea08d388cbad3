/*
 * Plays short effects that clean up after themselves. Debris comes from four particle emitters,
 * while tools and flying rewards are pooled icons that TakeIcon resets and each animation returns
 * when it ends. Only CollectViaParticle reports back, by calling Receive on the button. Clear
 * takes back the icons still in use. Tool and brick sounds have separate channels, so one kind
 * doesn't take the other's.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Mine.Screens;

/// <summary>The layer over the board for debris, tool animations, flying rewards and their sounds. Points are canvas positions.</summary>
public sealed class MineEffects : Element
{
    public const float FuseSeconds = 0.5f;

    private const int MaxParticleCount = 5;
    private const float SpreadRadius = 105, SpreadSeconds = 0.5f, FlySeconds = 0.4f;

    private readonly Template<Kit.Icon> _icons = new(static () => new Kit.Icon("pickaxe", 130));
    private readonly SoundChannel _toolSound = new() { Volume = 0.7f };
    private readonly SoundChannel _brickSound = new() { Volume = 0.7f };
    private readonly ScreenParticles _soil, _stone, _crack, _explosion;
    /// <summary>
    /// Parent of the pooled icons alone, so that Clear can return its children without touching the
    /// particles.
    /// </summary>
    private readonly Element _pooled = new() { Anchor = Anchor.Fill };

    public MineEffects()
    {
        Anchor = Anchor.Fill;
        HitTest = HitTestMode.None;
        var assets = MineAssets.Current;
        _soil = AddParticles(assets.SoilCellBreakParticle);
        _stone = AddParticles(assets.StoneCellBreakParticle);
        _crack = AddParticles(assets.StoneCrackParticle);
        _explosion = AddParticles(assets.ExplosionParticle);
        Add(_pooled);
    }

    public void PlayToolSound(string name) => AudioManager.Instance.PlayOn(_toolSound, name);

    public void PlayHit(MineHit hit, Vector2 point, bool isBooster)
    {
        if (isBooster)
        {
            _explosion.Emit(3, point);
        }

        // A hit without a brick adds no debris and no brick sound.
        if (hit.Brick is { BrickType: var type })
        {
            // Cracks show on each stone hit, including the one that breaks it, but not under a
            // booster, which has its explosion.
            if (type.IsStone() && !isBooster)
            {
                _crack.Emit(6, point);
            }

            if (hit.IsBroken)
            {
                (type.IsStone() ? _stone : _soil).Emit(8, point);
            }

            // Soil has one sound whether or not it breaks; stone sounds different when it only
            // cracks.
            AudioManager.Instance.PlayOn(_brickSound, !type.IsStone() ? "mine_soil" : hit.IsBroken ? "mine_stone" : "mine_crack");
        }
    }

    public void SwingPickaxe(Vector2 point)
    {
        var pickaxe = TakeIcon(CurrencyType.Pickaxe, point + new Vector2(96, -8));
        // Moves the turning point close to one corner, so the pickaxe swings around it instead of
        // spinning about its middle.
        pickaxe.Pivot = new(0.9f, 0.1f);
        pickaxe.LocalAngles = new(0, 0, -50);
        Sequence.Of(pickaxe)
            .Append(pickaxe.RotateTo(new(0, 0, 30), 0.06f).Ease(Ease.InQuad))
            .Append(pickaxe.RotateTo(new(0, 0, -10), 0.18f))
            .Append(pickaxe.FadeTo(0, 0.1f))
            .OnComplete(pickaxe.Return);
    }

    public void RunDrill(Vector2 from, Vector2 to, float seconds)
    {
        var drill = TakeIcon(CurrencyType.Drill, from + new Vector2(0, 60));
        drill.LocalAngles = new(0, 0, 45);
        drill.LocalScale = new(1.4f);
        // Lasts as long as the move and doesn't fade, so the drill rattles at full strength to the
        // end.
        drill.Shake(TransformChannel.Scale, 0.12f, seconds, vibrato: 40, fade: false);
        Sequence.Of(drill).Append(drill.MoveTo(new(to, 0), seconds).Ease(Ease.Linear)).Append(drill.FadeTo(0, 0.15f)).OnComplete(drill.Return);
        PlayToolSound("mine_drill");
    }

    public void LightFuse(Vector2 point)
    {
        var dynamite = TakeIcon(CurrencyType.Dynamite, point);
        dynamite.ScaleTo(1.6f, FuseSeconds).Ease(Ease.InQuad);
        // The shake and the growth both last FuseSeconds, the time the board waits before the
        // blast, so the icon vanishes as the bricks break.
        dynamite.Shake(TransformChannel.Position, 8, FuseSeconds, vibrato: 30, fade: false).OnComplete(dynamite.Return);
        _crack.Emit(8, point + new Vector2(40, 50));
        PlayToolSound("mine_fuse");
    }

    /// <summary>Scatters copies of a tool and flies them to its button, which then counts them.</summary>
    public void CollectViaParticle(MineCellEffectorButton button, int amount, Vector2 point)
    {
        // Caps the copies, not the amount: 12 tools fly as five icons, 2 tools as two, and 0 sends
        // none.
        for (int i = 0; i < Math.Min(amount, MaxParticleCount); i++)
        {
            var copy = TakeIcon(button.MineCellEffector.CurrencyType, point);
            copy.LocalScale = new(0.75f);
            // The first copy carries the whole amount and the rest carry 0, so the button receives
            // exactly what was withheld. For 12 tools that is 12, 0, 0, 0, 0.
            int arriving = i == 0 ? amount : 0;
            Sequence.Of(copy)
                .Append(copy.MoveTo(new(point + Rng.Shared.InUnitSphere().AsVector2() * SpreadRadius, 0), SpreadSeconds).Ease(Ease.OutQuart))
                .Append(copy.JumpTo(new(button.GetCanvasCenter(), 0), 120, FlySeconds).Ease(Ease.InQuad))
                .OnComplete(() =>
                {
                    copy.Return();
                    button.Receive(arriving);
                });
        }
    }

    public void Clear()
    {
        // Loops over a copy, since returning an icon may change the list of children.
        foreach (var child in _pooled.Children.ToList())
        {
            child.Return();
        }
    }

    private ScreenParticles AddParticles(Emitter[] emitters) => Add(new ScreenParticles { Effect = new("mine", emitters) });

    private Kit.Icon TakeIcon(CurrencyType tool, Vector2 point)
    {
        var icon = _icons.Take(_pooled)!;
        icon.Sprite = MineAssets.IconOf(tool);
        // A reused icon keeps what its last animation did to it, so each property the effects
        // change is reset here. A new effect that changes another must add it.
        icon.Pivot = new(0.5f);
        icon.Alpha = 1;
        icon.LocalScale = Vector3.One;
        icon.LocalAngles = Vector3.Zero;
        icon.WorldPosition = new(point, 0);
        return icon;
    }
}
