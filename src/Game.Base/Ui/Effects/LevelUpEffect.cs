/*
 * Layers a shine and a spark burst over the parent without taking input. Play starts both together
 * with the upgrade sound, and can be called again because both children restart themselves.
 */
using Engine;
using Game.Core;

namespace Game.Ui;

/// <summary>The sound, shine and sparks of a level-up. Fills its parent.</summary>
public sealed class LevelUpEffect : Element
{
    private readonly SweepingShine _shine = new();
    private readonly SparkBurst _sparks = new();

    public LevelUpEffect()
    {
        Anchor = Anchor.Fill;
        HitTest = HitTestMode.None;
        Children = [_shine, _sparks];
    }

    public void Play()
    {
        AudioManager.Instance.PlayAudio(AudioTypes.CardUpgrade);
        _shine.Play(1, Color.White);
        _sparks.Emit(25 + Rng.Shared.NextInt(5), 460, Kit.Gold);
    }
}
