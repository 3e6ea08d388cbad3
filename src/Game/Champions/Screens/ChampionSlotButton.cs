using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Pass;
using Game.Pass.Screens;
using Game.Ui;
using static Game.Champions.Screens.ChampionShortcuts;

namespace Game.Champions.Screens;

/// <summary>One slot of the lineup: occupied, empty, locked, or locked behind the season pass.</summary>
public sealed class ChampionSlotButton : Button
{
    private readonly ChampionsTab _tab;
    private readonly int _slotIndex;
    private readonly ChampionUIWarrior _warrior;
    private readonly Kit.Icon _icon = new("plus", 150) { Position = new(0, 10) };
    private readonly Kit.Sparkles _shine = new(240, 400);
    private readonly Kit.Icon _hand = new("hand", 130) { Position = new(50, -60), Components = [new ScaleUpAndDown { ScaleMultiplier = 1.2f }] };
    private Tween _motion;

    public ChampionSlotButton(ChampionsTab tab, int slotIndex, Pedestal pedestal)
    {
        _tab = tab;
        _slotIndex = slotIndex;
        _warrior = new ChampionUIWarrior(pedestal);
        Name = $"Slot {slotIndex} Button";
        Size = new(300, 500);
        Color = Color.Clear;
        Clicked += OnButtonClick;
        PurchaseNowButton = new Kit.CostButton(UIColor.Green, "UNLOCK NOW!", 40) { Position = new(0, -240), Size = new(280, 124), Confirmed = Purchase };
        Children = [_shine, _icon, _hand, PurchaseNowButton];
        tab.OnStateChange += OnStateChange;
    }

    public Kit.CostButton PurchaseNowButton { get; }

    private bool IsOpen => Save.IsSlotUnlocked(_slotIndex);

    private bool IsSoldWithPass => ChampionsManager.Instance.IsPremiumSlot(_slotIndex) && TimelinePassManager.Instance.IsTimelinePassActive;

    public void Refresh(bool playEntrance)
    {
        Save.TryGetChampionTypeFromSlot(_slotIndex, out var type);
        bool isOccupied = Config.TryGetChampion(type, out var champion);
        if (_warrior.Champion != champion)
        {
            _warrior.Show(champion, playEntrance);
        }

        PurchaseNowButton.Active = _slotIndex == ChampionsSaveController.SecondSlotIndex && !IsOpen;
        PurchaseNowButton.SetCost(CurrencyType.Diamond, Save.SecondSlotPrice);
        _shine.Active = isOccupied;
        _icon.Active = !isOccupied;
        _icon.SetSprite(Assets.Get<Sprite>(IsOpen ? "plus" : IsSoldWithPass ? "pass" : "lock"));
    }

    private void OnStateChange(ChampionTabState state)
    {
        _hand.Active = state == ChampionTabState.ClickSlotToSwapChampions && IsOpen;
        StopMotion();
        if (_tab.AssignTargetSlotIndex == _slotIndex)
        {
            _icon.LocalAngles = new Vector3(0, 0, 8);
            _motion = _icon.RotateBy(new Vector3(0, 0, -16), 0.2f).Ease(Ease.InOutSine).Loop(mode: LoopMode.Yoyo);
        }
    }

    private void OnButtonClick()
    {
        AudioManager.Instance.PlayAudio(AudioTypes.Button);
        if (IsOpen)
        {
            _tab.ChampionSlotClicked(_slotIndex);
            return;
        }

        StopMotion();
        _motion = _icon.Punch(TransformChannel.Rotation, new Vector3(0, 0, Rng.Shared.NextInt(2) == 0 ? 12 : -12), 0.2f);
        if (IsSoldWithPass)
        {
            TimelinePassIAPPopup.Open("champions_tab");
        }
        else if (!ChampionsManager.Instance.IsPremiumSlot(_slotIndex) && Config.TryGetSlotUnlockTimelineEraPair(_slotIndex, out var point))
        {
            string message = point.Era < 2 ? $"Unlock at Timeline {point.Timeline}" : $"Unlock at Timeline {point.Timeline}, Era {point.Era}";
            UIManager.Instance.NotificationBoxController.DisplayNotification(message, this, NotificationBoxAnchor.Top, -70);
        }
    }

    private void Purchase()
    {
        if (Save.TryPurchaseSecondSlot())
        {
            AudioManager.Instance.PlayAudio(AudioTypes.CardUpgrade);
            _icon.ScaleTo(1, 0.4f).From(Vector3.Zero).Ease(Ease.OutBack);
        }
    }

    private void StopMotion()
    {
        _motion.Kill();
        _icon.LocalAngles = Vector3.Zero;
    }
}
