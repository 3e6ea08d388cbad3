/*
 * Init checks the current era and, if it is hard and was not the last one shown, starts a
 * coroutine that waits for open popups to close. The visuals then appear with the era's boss and a
 * single sequence fades them in, holds them and fades them out. Its completion calls Finish, which
 * hides the panel again.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Ui;

namespace Game.Screens;

/// <summary>A short full-screen warning, played once per hard era and application run.</summary>
[UIScreen(ScreenLayer.Overlay, State.Menu)]
public sealed class HardEraWelcomePanel : StateUIElement
{
    private const float StaySeconds = 2, BossHeight = 1.95f;

    private readonly Image _background = new() { Anchor = Anchor.Fill, Size = new(Kit.Overhang), Color = Color.FromHex("#3A0716") };
    private readonly Element _visuals = new();
    private EraPortrait? _boss;
    private Era? _lastDisplayedEra;
    private Sequence _animation;

    public HardEraWelcomePanel()
    {
        Anchor = Anchor.Fill;
        Children = [_background, _visuals];
    }

    public override void Init()
    {
        var era = GameplayRuntimeConfig.CurrentEra;
        if (era.EraDifficulty.DifficultyType == EraDifficultyType.Hard && era != _lastDisplayedEra)
        {
            // Stored before the coroutine starts, so another Init for the same era during the wait
            // does not start a second one.
            _lastDisplayedEra = era;
            // The panel itself has to be active for the coroutine while its contents stay hidden
            // until the popups are gone.
            _background.Active = false;
            _visuals.Active = false;
            Active = true;
            Run(Welcome(era));
        }
    }

    public override void Exit()
    {
        _animation.Kill();
        Active = false;
    }

    private IEnumerator<Wait> Welcome(Era era)
    {
        // Popups opened during the same frame as Init are thus seen by the check below.
        yield return Wait.Frame;
        yield return Wait.Until(static () => !UIManager.Instance.PopupController.IsAnyPopupActive);
        _background.Active = _visuals.Active = true;
        (_boss ??= BuildVisuals()).Show(era.Theme.Boss, Color.White);
        PlayWelcomeAnimations();
    }

    /// <summary>
    /// Runs on the first warning only; later ones reuse the portrait and just change its model.
    /// </summary>
    private EraPortrait BuildVisuals()
    {
        var boss = new EraPortrait(new(900, 800), BossHeight) { Position = new(0, 230) };
        Element[] parts =
        [
            new Kit.Glow(1600, 0.7f) { Color = Color.FromHex("#FF3B30"), Position = boss.Position },
            new Kit.Rays(2100, 0.3f) { Color = Color.FromHex("#FF7A45"), Position = boss.Position },
            boss,
            new Kit.Ribbon(UIColor.Red, "HARD ERA", 120) { Position = new(0, -240), Size = new(1000, 216) },
        ];
        _visuals.Add(new Element { Children = [.. parts] });
        return boss;
    }

    private void PlayWelcomeAnimations()
    {
        AudioManager.Instance.PlayAudio(AudioTypes.TimeMachineUpgrade);
        // The intro takes 1 second, set by the scaling, and the interval adds StaySeconds - 1 = 1
        // more. With the 0.25 second exit the whole warning lasts 2.25 seconds. The From(0) calls
        // reset the scale of 2 and the zero alpha left by an earlier run.
        _animation = Sequence.Of(this)
            .Append(_background.FadeTo(1, 0.1f).From(0).Ease(Ease.InOutSine))
            .Join(_visuals.FadeTo(1, 0.9f).From(0).Ease(Ease.InOutSine))
            .Join(_visuals.ScaleTo(1, 1).From(0).Ease(Ease.InOutSine))
            .Interval(StaySeconds - 1)
            .Append(_background.FadeTo(0, 0.25f).Ease(Ease.InOutSine))
            .Join(_visuals.FadeTo(0, 0.15f).Ease(Ease.InOutSine))
            .Join(_visuals.ScaleTo(2, 0.25f).Ease(Ease.InOutSine))
            .OnComplete(Finish);
    }

    private void Finish()
    {
        // Called while the panel is still active, since Exit deactivates it.
        InputBlocker.CatchLateTaps(this);
        Exit();
    }
}
