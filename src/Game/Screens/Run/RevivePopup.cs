/*
 * Gives the player a limited time to buy a revive, and ends the game if the popup closes without
 * one. Init sets the price and starts the countdown, whose completion calls Exit. Exit is the
 * common way out: _shouldCompleteGame tells it whether closing means defeat, and RevivePlayer
 * clears that flag beforehand. Opening the shop stops the countdown but leaves the popup waiting.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Player;
using Game.Ui;

namespace Game.Screens;

/// <summary>Offers a revive for diamonds after a death in a hard era; the level is lost when the timer runs out.</summary>
[Popup(PopupType.Revive)]
public sealed class RevivePopup : Popup
{
    private const float PunchSeconds = 0.3f, TimerHeight = 396, TitleGap = 36, OfferHeight = 288;

    private static readonly Vector3 _punchScale = new(0.5f);

    private readonly Kit.CountdownRing _timer;
    private readonly Kit.Text _reviveRewardText;
    private bool _shouldCompleteGame;
    private int _lastVisibleNumber;
    private Tween _timerFill, _timerPunch;

    public RevivePopup()
        : base("KEEP FIGHTING?", UIColor.Orange, 820, 848)
    {
        ReviveButton = new(UIColor.Green, size: 72) { Confirmed = Revive, Refused = _ => OpenShop() };
        Window.CloseButton.Active = false;
        ExitButton = Window.Frame.Add(new Kit.Button(UIColor.Grey, "GIVE UP", 46) { Anchor = Anchor.Bottom.WithCenterPivot(), Position = new(0, -90), Size = new(380, 112) });
        Window.Body.Add(_timer = new Kit.CountdownRing(328).CenterAt(370, 192));
        var reward = new Kit.Panel("inset") { Children = [_reviveRewardText = new Kit.Paragraph(size: 46) { Anchor = Anchor.Fill, Size = new(-40, 0) }] };
        Window.Body.Add(new Element { Anchor = Anchor.Bottom, Size = new(740, OfferHeight), Children = [reward.At(0, 0, 740, 110), ReviveButton.At(0, 136, 740, 152)] });
        ShowBalance(CurrencyType.Diamond);
    }

    public Kit.CostButton ReviveButton { get; }

    private static ReviveConfig Config => ReviveConfig.Current;

    public override void Init()
    {
        // Set before the check below, because with no revive left Exit relies on it to end the
        // game.
        _shouldCompleteGame = true;
        var controller = ReviveController.Current;
        if (!controller.IsAnyLeft)
        {
            Exit();
            return;
        }

        ReviveButton.SetCost(CurrencyType.Diamond, controller.Price);
        _reviveRewardText.Text = $"Revive with {Config.ExtraWarriorCount}{"TotalDamageIcon".SpriteName()} at level {Config.ExtraWarriorLevel}";
        base.Init();
        IgnoreClicksFor(ReactionSeconds); // the player was still steering
        StartTimer();
    }

    public override void Exit()
    {
        StopTimer();
        base.Exit();
        if (_shouldCompleteGame)
        {
            // Cleared before EndGame, so that another Exit, for example one caused by the end of
            // the game, does not end it twice.
            _shouldCompleteGame = false;
            GameManager.Instance.EndGame(1);
        }
    }

    /// <summary>Closes the popup and continues the run, without charging for it.</summary>
    public void RevivePlayer()
    {
        // Has to come before Exit, which would otherwise count the closing as a defeat.
        _shouldCompleteGame = false;
        Exit();
    }

    private void Revive()
    {
        if (ReviveController.Current.TryBuy())
        {
            RevivePlayer();
        }
    }

    private void OpenShop()
    {
        // The timer is not restarted afterwards, so the player can shop and return without losing
        // the level to the clock.
        StopTimer();
        UIManager.Instance.PopupController.TriggerPopupByType(PopupType.Shop);
    }

    private void StartTimer()
    {
        int seconds = Config.ReviveClickableDuration;
        _lastVisibleNumber = seconds;
        ShowTimer(true);
        _timer.Number.Write($"{seconds}");
        // The ring empties from 1 to 0 in the configured seconds, and running out has the same
        // effect as giving up.
        _timerFill = Tween.To(_timer, static timer => timer.Progress, static (timer, progress) => timer.Progress = progress, 0, seconds)
            .From(1).Ease(Ease.Linear).OnUpdate(ShowSeconds).OnComplete(Exit);
    }

    private void StopTimer()
    {
        // Killing the fill also drops its completion callback, so a stopped timer cannot close the
        // popup later.
        _timerFill.Kill();
        _timerPunch.Complete();
        ShowTimer(false);
    }

    /// <summary>The window closes the gap that a hidden timer leaves.</summary>
    private void ShowTimer(bool isShown)
    {
        _timer.Active = isShown;
        // The body is 396 + 288 = 684 high with the timer and 36 + 288 = 324 without it.
        Window.BodyHeight = (isShown ? TimerHeight : TitleGap) + OfferHeight;
    }

    private void ShowSeconds()
    {
        // Rounds down and shows one more, so the last second reads 1. With 5 seconds, a progress
        // of 0.5 gives 2.5, hence 2, and the text says 3.
        int number = (int)MathF.Floor(_timer.Progress * Config.ReviveClickableDuration);
        if (number != _lastVisibleNumber)
        {
            _lastVisibleNumber = number;
            // Ends the previous punch at its resting scale, so that successive punches do not
            // build on a half-scaled number.
            _timerPunch.Complete();
            _timerPunch = _timer.Number.Punch(TransformChannel.Scale, _punchScale, PunchSeconds, 2).Ease(Ease.InOutSine);
            _timer.Number.Write($"{number + 1}");
        }
    }
}
