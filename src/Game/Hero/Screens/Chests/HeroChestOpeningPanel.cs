using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels.Screens;
using Game.Tutorials;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>A chest opens and its item rises out of it. Chests of mergeable items can be opened again from here.</summary>
public sealed class HeroChestOpeningPanel : ItemRevealDialog
{
    /// <summary>The length of the opening unless a tap skips it.</summary>
    public const float Seconds = ChestView.OpenTime + RiseSeconds;

    private const float RiseSeconds = 0.8f, ButtonSeconds = 0.4f, ButtonX = 240, HiddenButtonX = 760, ButtonY = -620;

    private static readonly Vector2 _chestPosition = new(0, -60);
    private static readonly Vector2 _openChestPosition = new(0, -375);
    private static readonly Vector2 _itemPosition = new(0, 400);

    private readonly ChestView _chest = new();
    private readonly RevealShine _shine = new() { Position = _itemPosition };
    private readonly ItemMergeView _item = new(400);
    private readonly Kit.Text _name = new(size: 96) { Size = new(980, 130) };
    private readonly HeaderRarityLabel _rarityLabel = new(44) { Position = new(0, -104) };
    private readonly Kit.Text _worth = new(size: 46) { Position = new(0, -178), Size = new(980, 60) };
    private readonly Kit.Text _copies = new(size: 40) { Position = new(0, -244), Size = new(980, 56) };
    private readonly MergeProgressBar _mergeProgress = new() { Position = new(0, -248), Size = new(760, 66) };
    private readonly Element _details, _buttons;
    private readonly CurrencyLabelsContainer _balances = new();
    private readonly Element _nextChest = new() { Position = new(-HiddenButtonX, ButtonY) }, _freeOffer;
    private readonly CommonChestRwButton _freeButton = new(60) { Size = new(430, 160), Caption = "OPEN ANOTHER" };
    private Sequence _opening, _chestMotion, _buttonsMotion;
    private ItemQualityPair _newItem;

    public HeroChestOpeningPanel()
        : base(UIColor.Blue, "")
    {
        _details = new Element { Position = new(0, 116), Children = [_name, _rarityLabel, _worth, _copies, _mergeProgress] };
        Scene.Add(new Element { Children = [_shine, _chest, _item, _details] });
        Add(_balances);
        Add(GearButtons);
        GearButtons.Equip.Equipped += text => _worth.Text = text;
        _nextChest.Add(OpenAgainButton);
        _freeOffer = _nextChest.Add(new Element { Children = [_freeButton] });
        _buttons = Add(new Element { Alpha = 0, Active = false, Children = [_nextChest, OpenAllButton] });
    }

    public PurchaseChestButton OpenAgainButton { get; } = new(PurchaseChestButton.Mode.OpenAgain) { Size = new(430, 160) };

    public PurchaseChestButton OpenAllButton { get; } = new(PurchaseChestButton.Mode.OpenAll) { Position = new(HiddenButtonX, ButtonY), Size = new(430, 160) };

    public NewGearButtons GearButtons { get; } = new(height: 170) { Position = new(0, -330) };

    public override bool IsAnimationPlaying => !_opening.IsDone;

    /// <summary>From now on, every chest that is opened is shown.</summary>
    public static void ListenToChests()
    {
        HeroManager.Instance.ChestController.OnChestUnlocked += ChestUnlocked;
        HeroManager.Instance.ChestV2Controller.OnChestUnlocked += ChestUnlocked;
    }

    public override void Setup() => _balances.Setup([CurrencyType.Diamond]);

    public override void Init()
    {
        base.Init();
        _balances.Init();
        OpenAgainButton.ForgetAnswer();
    }

    public override void Exit()
    {
        if (IsEnabled)
        {
            _balances.Exit();
            GearButtons.Hide();
        }

        base.Exit();
    }

    protected override void CompleteAnimation()
    {
        _chestMotion.Complete();
        _opening.Complete(withCallbacks: true);
    }

    private static void ChestUnlocked(ChestData chest, List<HeroItem> items) =>
        UIManager.Instance.GetDialog<HeroChestOpeningPanel>().Show(chest, items[0].ItemName, items[0].ItemSprite, items[0].Rarity);

    private static void ChestUnlocked(ChestData chest, List<ItemQualityPair> items, bool isMany)
    {
        var panel = UIManager.Instance.GetDialog<HeroChestOpeningPanel>();
        if (isMany)
        {
            panel.Exit();
            UIManager.Instance.GetDialog<HeroChestAllV2OpeningPanel>().Init(items);
        }
        else
        {
            panel.Show(chest, items[0].Item.ItemName, items[0].Item.ItemSprite, items[0].Rarity);
            panel.ShowWorth(items[0]);
        }
    }

    /// <summary>How far the copies are from the next merge, and what that would be worth.</summary>
    private static string DescribeCopies(ItemQualityPair pair)
    {
        if (pair.IsMaxQuality)
        {
            return "";
        }

        var next = pair.GetMerged();
        string name = next.Rarity.Name.Color(Kit.Gold);
        string gain = PowerGain.DescribeRise(HeroShortcuts.GetPowerGain(next));
        int missing = HeroShortcuts.Catalogue.CountToMergeItems - HeroShortcuts.SavedItemsV2.GetCount(pair);
        string text = missing <= 0 ? $"Merge it into {name} now!" : $"{missing} more to merge into {name}";
        return gain.Length > 0 ? $"{text}   {gain}" : text;
    }

    private void ShowWorth(ItemQualityPair pair)
    {
        _newItem = pair;
        _worth.Text = HeroShortcuts.DescribeWearing(pair);
        if (_worth.Text.Length == 0)
        {
            _mergeProgress.Show(pair);
            _worth.Text = HeroShortcuts.DescribeSpareGear([pair]);
            _copies.Text = _mergeProgress.Active ? "" : DescribeCopies(pair);
        }
    }

    private void Show(ChestData chest, string itemName, Sprite icon, Rarity rarity)
    {
        _opening.Kill();
        _chestMotion.Kill();
        SlideButtons(isShown: false);
        if (!IsEnabled)
        {
            _buttonsMotion.Complete();
            Init();
        }

        _shine.Hide();
        _item.Show(rarity, icon);
        _rarityLabel.SetView(rarity);
        Ribbon.Show(ChestContainer.GetColor(chest), chest.Name.ToUpperInvariant());
        _name.Text = itemName.ToUpperInvariant();
        _worth.Text = _copies.Text = "";
        Hint.Active = _mergeProgress.Active = false;
        GearButtons.Hide();
        HeroSounds.Play(HeroSounds.ChestRattle);
        _chest.Active = true;
        _chestMotion = _chest.Play(chest);
        _opening = Sequence.Of(this)
            .Interval(ChestView.OpenTime)
            .Callback(() => Burst(rarity))
            .Append(_item.SlideTo(_itemPosition, RiseSeconds).From(_chestPosition).Ease(Ease.OutCubic))
            .Join(_item.ScaleTo(1, RiseSeconds).From(Vector3.Zero).Ease(Ease.OutBack.Overshoot(2.5f)))
            .Insert(ChestView.OpenTime + 0.25f, _chest.SlideTo(_openChestPosition, 0.5f).From(_chestPosition).Ease(Ease.InOutSine))
            .Insert(ChestView.OpenTime + 0.25f, _chest.ScaleTo(0.5f, 0.5f).From(1).Ease(Ease.InOutSine))
            .Insert(Seconds - 0.3f, _details.ScaleTo(1, 0.3f).From(Vector3.Zero).Ease(Ease.OutBack))
            .OnComplete(() => OfferMore(chest));
    }

    private void Burst(Rarity rarity)
    {
        _shine.Burst(rarity);
        HeroSounds.Play(HeroSounds.ChestOpen);
        FeedbackManager.Instance.GenerateHaptic(HapticType.HeavyImpact, isAvailableInAndroid: false);
    }

    private void OfferMore(ChestData chest)
    {
        Hint.Active = true;
        OpenAgainButton.Init(chest);
        OpenAllButton.Init(chest);
        _freeButton.Init();
        _freeOffer.Active = chest == ChestData.Common && ChestPurchase.GetKeyCount(chest) == 0 && AdData.Current.CanClaimableForFree(_freeButton.RwAdSource!);
        OpenAgainButton.Active = !_freeOffer.Active;
        OpenAllButton.Active = ChestPurchase.GetOpenAllCount(chest) > 1;
        bool offersMore = HeroManager.Instance.UseItemSets && TutorialManager.Instance.ActiveTutorial == null;
        SlideButtons(offersMore);
        if (offersMore)
        {
            GearButtons.Offer([_newItem], presentation: this);
            _chest.Active = !GearButtons.IsAnyShown;
        }
    }

    /// <summary>The buttons ignore clicks while they move, so that a double click on the skipped chest buys nothing.</summary>
    private void SlideButtons(bool isShown)
    {
        var (x, ease) = isShown ? (ButtonX, Ease.OutBack.Overshoot(0.9f)) : (HiddenButtonX, Ease.InBack.Overshoot(0.9f));
        _buttonsMotion.Kill();
        _buttons.Active |= isShown;
        OpenAgainButton.IsAvailable = OpenAllButton.IsAvailable = _freeButton.IsAvailable = false;
        _buttonsMotion = Sequence.Of(this)
            .Append(_buttons.FadeTo(isShown ? 1 : 0, ButtonSeconds).Ease(Ease.InOutSine))
            .Join(_nextChest.SlideTo(new(isShown && !OpenAllButton.Active ? 0 : -x, ButtonY), ButtonSeconds).Ease(ease))
            .Join(OpenAllButton.SlideTo(new(x, ButtonY), ButtonSeconds).Ease(ease))
            .OnComplete(() => _buttons.Active = OpenAgainButton.IsAvailable = OpenAllButton.IsAvailable = _freeButton.IsAvailable = isShown);
    }
}
