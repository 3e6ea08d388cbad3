/*
 * Runs a chest opening on three sequences: _chestMotion animates the chest, _opening times the
 * item, shine and details, and _buttonsMotion slides the purchase buttons. ListenToChests
 * subscribes the ChestUnlocked overloads, which call Show for a single item or pass several to
 * HeroChestAllV2OpeningPanel. Show stops what is running, resets the elements and starts chest and
 * item together. When _opening completes, OfferMore shows the hint and, if allowed, the buttons.
 */
using System.Numerics;
using Engine;
using Game.Data;
using Game.Tutorials;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>A chest opens and its item rises out of it. Chests of mergeable items can be opened again from here.</summary>
public sealed class HeroChestOpeningPanel : ItemRevealDialog
{
    /// <summary>The length of the opening unless a tap skips it.</summary>
    public const float Seconds = ChestView.OpenTime + GrowSeconds;

    private const float RiseSeconds = 0.8f, GrowSeconds = 1, ButtonSeconds = 0.4f, ButtonX = 240, HiddenButtonX = 760, ButtonY = -670;

    private static readonly Vector2 _chestPosition = new(0, -60);
    private static readonly Vector2 _openChestPosition = new(0, -345);
    private static readonly Vector2 _itemPosition = new(0, 400);

    private readonly ChestView _chest = new();
    private readonly RevealShine _shine = new() { Position = _itemPosition };
    private readonly ItemMergeView _item = new(400);
    private readonly Kit.Text _name = new(size: 96) { Size = new(980, 130) };
    private readonly HeaderRarityLabel _rarityLabel = new(44) { Position = new(0, -104) };
    private readonly Element _details, _buttons;
    private Sequence _opening, _chestMotion, _buttonsMotion;


    public HeroChestOpeningPanel()
        : base(UIColor.Blue, "")
    {
        _details = new Element { Position = new(0, 116), Children = [_name, _rarityLabel] };
        Scene.Add(new Element { Children = [_shine, _chest, _item, _details] });
        _buttons = Add(new Element { Alpha = 0, Active = false, Children = [OpenAgainButton, OpenAllButton] });
    }

    public PurchaseChestButton OpenAgainButton { get; } = new(PurchaseChestButton.Mode.OpenAgain) { Position = new(-HiddenButtonX, ButtonY), Size = new(430, 160) };

    public PurchaseChestButton OpenAllButton { get; } = new(PurchaseChestButton.Mode.OpenAll) { Position = new(HiddenButtonX, ButtonY), Size = new(430, 160) };

    public override bool IsAnimationPlaying => !_opening.IsDone;

    /// <summary>From now on, every chest that is opened is shown.</summary>
    public static void ListenToChests()
    {
        // Call this once, since each call adds the handlers again.
        HeroManager.Instance.ChestController.OnChestUnlocked += ChestUnlocked;
        HeroManager.Instance.ChestV2Controller.OnChestUnlocked += ChestUnlocked;
    }

    protected override void CompleteAnimation()
    {
        // ChestView's sequence has no callbacks, so it only needs its end pose. Those of _opening
        // must still run: Burst for the shine and sound, OfferMore for the hint and buttons.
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
        }
    }

    private void Show(ChestData chest, string itemName, Sprite icon, Rarity rarity)
    {
        _opening.Kill();
        _chestMotion.Kill();
        // When another chest is opened from here, the buttons slide out while it drops in. If the
        // panel isn't enabled, nobody sees them, so the slide is finished at once below.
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
        Hint.Active = false;
        HeroSounds.Play(HeroSounds.ChestRattle);
        // Runs beside _opening rather than inside it; both rely on ChestView.OpenTime, which makes
        // the burst coincide with the lid.
        _chestMotion = _chest.Play(chest);
        // Burst comes at 1.2 seconds, and the item rises until 2.0 and grows until 2.2. Insert
        // places the rest by absolute time: the chest sinks and shrinks from 1.45 to 1.95 to make
        // room, and the details appear from 1.9 to 2.2, ending together with the item's growth.
        _opening = Sequence.Of(this)
            .Interval(ChestView.OpenTime)
            .Callback(() => Burst(rarity))
            .Append(_item.SlideTo(_itemPosition, RiseSeconds).From(_chestPosition).Ease(Ease.OutQuad))
            .Join(_item.ScaleTo(1, GrowSeconds).From(Vector3.Zero).Ease(Ease.OutBack.Overshoot(2.5f)))
            .Insert(ChestView.OpenTime + 0.25f, _chest.SlideTo(_openChestPosition, 0.5f).From(_chestPosition).Ease(Ease.InOutSine))
            .Insert(ChestView.OpenTime + 0.25f, _chest.ScaleTo(0.56f, 0.5f).From(1).Ease(Ease.InOutSine))
            .Insert(Seconds - 0.3f, _details.ScaleTo(1, 0.3f).From(Vector3.Zero).Ease(Ease.OutBack))
            .OnComplete(() => OfferMore(chest));
    }

    private void Burst(Rarity rarity)
    {
        _shine.Burst(rarity);
        HeroSounds.Play(HeroSounds.ChestOpen);
    }

    private void OfferMore(ChestData chest)
    {
        Hint.Active = true;
        OpenAgainButton.Init(chest);
        OpenAllButton.Init(chest);
        // Buttons are offered only with item sets and outside tutorials; otherwise they stay at
        // their hidden places.
        SlideButtons(HeroManager.Instance.UseItemSets && TutorialManager.Instance.ActiveTutorial == null);
    }

    /// <summary>The buttons ignore clicks while they move, so that a double click on the skipped chest buys nothing.</summary>
    private void SlideButtons(bool isShown)
    {
        var (x, ease) = isShown ? (ButtonX, Ease.OutBack.Overshoot(0.9f)) : (HiddenButtonX, Ease.InBack.Overshoot(0.9f));
        // Kills the earlier slide, so that its completion can't switch the buttons to the opposite
        // state later.
        _buttonsMotion.Kill();
        // Showing activates the buttons at once so that the slide is seen, while hiding leaves
        // them active until OnComplete.
        _buttons.Active |= isShown;
        OpenAgainButton.IsAvailable = OpenAllButton.IsAvailable = false;
        // The tweens have no From, so a slide that is reversed halfway goes on from where the
        // buttons are. The two mirror each other around the centre.
        _buttonsMotion = Sequence.Of(this)
            .Append(_buttons.FadeTo(isShown ? 1 : 0, ButtonSeconds).Ease(Ease.InOutSine))
            .Join(OpenAgainButton.SlideTo(new(-x, ButtonY), ButtonSeconds).Ease(ease))
            .Join(OpenAllButton.SlideTo(new(x, ButtonY), ButtonSeconds).Ease(ease))
            .OnComplete(() => _buttons.Active = OpenAgainButton.IsAvailable = OpenAllButton.IsAvailable = isShown);
    }
}
