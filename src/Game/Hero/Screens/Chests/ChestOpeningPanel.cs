/*
 * Plays a chest opening as one sequence of tweens. ListenToChests hooks the panel to both chest
 * controllers, whose events reach the ChestUnlocked overloads; these call Show for a single item
 * or hand several to ChestAllOpeningPanel. Show resets the elements and builds _opening, in which
 * the chest drops and rattles, Burst swaps it for the item, and OfferMore brings up the hint and
 * the purchase buttons. The state of _opening decides whether a tap skips or closes.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Pets.Screens;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>A chest drops, rattles and bursts, and its item rises. A tap skips the animation or closes the panel.</summary>
public sealed class ChestOpeningPanel : DialogBase
{
    private const float DropSeconds = 0.3f, RattleSeconds = 0.7f;
    private static readonly Vector2 _chestPosition = new(0, -20), _itemPosition = new(0, 250);
    private readonly SceneObject _chest = new() { Components = [new ModelView { Model = Assets.Get<Model>("chest") }] };
    private readonly Kit.Stage _stage;
    private readonly Kit.Rays _rays = new(2300) { Position = _itemPosition };
    private readonly Kit.Glow _glow = new(1400) { Position = new(0, 150) }, _flash = new(2600, 0);
    private readonly SparkBurst _sparks = new() { Position = new(0, 100) };
    private readonly Kit.Ribbon _ribbon = new(UIColor.Blue, "", 84) { Position = new(0, 720), Size = new(920, 166) };
    private readonly Kit.ItemTile _item = new(420) { HitTest = HitTestMode.None };
    private readonly Kit.Text _name = new(size: 104) { Position = new(0, 70), Size = new(980, 140) };
    private readonly HeaderRarityLabel _rarityLabel = new(44) { Position = new(0, -40) };
    private readonly Element _details = new() { Position = new(0, -170), HitTest = HitTestMode.None }, _buttons = new() { Position = new(0, -520) };
    private readonly Kit.TapToContinue _hint = new() { Anchor = Anchor.Center, Position = new(0, -780) };
    private Sequence _opening;

    public ChestOpeningPanel()
        : this(new Kit.Page(), new Button { Anchor = Anchor.Fill, Color = Color.Clear })
    {
    }

    /// <summary>
    /// Takes the page and tap area as parameters because both the base constructor and the Children
    /// list need the same instances.
    /// </summary>
    private ChestOpeningPanel(Kit.Page page, Button tapArea)
        : base(page, page, tapArea)
    {
        // The chest is a 3D model, so it is rendered to a texture that can move among the flat
        // elements.
        var renderer = new ModelToRawTextureRenderer();
        renderer.Stage.Add(_chest);
        renderer.Frame(1.9f, 0.4f);
        _stage = new Kit.Stage(renderer, 960, 960) { Position = _chestPosition };
        _details.Add(_name);
        _details.Add(_rarityLabel);
        _buttons.Add(OpenAgainButton);
        _buttons.Add(OpenAllButton);
        // The order matters: the tap area comes after the pictures to catch taps across the whole
        // panel, and the purchase buttons come after it so that they still get their own clicks.
        Children = [page, _rays, _glow, _stage, _item, _details, _flash, _sparks, _ribbon, _hint, tapArea, _buttons];
    }

    public PurchaseChestButton OpenAgainButton { get; } = new() { Size = new(420, 160) };

    public PurchaseChestButton OpenAllButton { get; } = new(opensAll: true) { Position = new(230, 0), Size = new(420, 160) };

    public bool IsRevealed => _opening.IsDone;

    /// <summary>From now on, every chest that is opened is shown. May be called repeatedly.</summary>
    public static void ListenToChests()
    {
        var hero = HeroManager.Instance;
        // Removing a handler that isn't there does nothing, so removing before adding leaves
        // exactly one subscription however often this runs.
        hero.ChestController.OnChestUnlocked -= ChestUnlocked;
        hero.ChestController.OnChestUnlocked += ChestUnlocked;
        hero.ChestV2Controller.OnChestUnlocked -= ChestUnlocked;
        hero.ChestV2Controller.OnChestUnlocked += ChestUnlocked;
    }

    public override void Exit()
    {
        // Stops the sequence first, so that OfferMore can't turn the buttons back on while the
        // panel closes.
        _opening.Kill();
        _buttons.Active = false;
        base.Exit();
    }

    protected override Sequence PlayFadeIn() => Sequence.Of(this).Append(FadeTo(1, 0.12f).From(0));

    protected override Sequence PlayFadeOut() => Sequence.Of(this).Append(FadeTo(0, DoubleClickSeconds));

    protected override void ExitButtonClicked()
    {
        if (IsRevealed)
        {
            Exit();
        }
        else
        {
            // Completes with callbacks, because Burst must still swap the chest for the item and
            // OfferMore must still show the hint.
            _opening.Complete(true);
        }
    }

    /// <summary>
    /// Shows only the first item, so the list must not be empty.
    /// </summary>
    private static void ChestUnlocked(ChestData chest, List<HeroItem> items) =>
        UIManager.Instance.GetDialog<ChestOpeningPanel>().Show(chest, items[0].ItemName, items[0].ItemSprite, items[0].Rarity);

    private static void ChestUnlocked(ChestData chest, List<ItemQualityPair> items, bool isMany)
    {
        var panel = UIManager.Instance.GetDialog<ChestOpeningPanel>();
        if (isMany)
        {
            // The button that opens all chests sits on this panel, so the panel may be open and
            // has to make way for the list.
            panel.Exit();
            UIManager.Instance.GetDialog<ChestAllOpeningPanel>().Show(items);
        }
        else
        {
            panel.Show(chest, items[0].Item.ItemName, items[0].Item.ItemSprite, items[0].Rarity);
        }
    }

    /// <summary>
    /// The swings get faster and wider with progress: the sine's phase runs from 0 to 32 radians,
    /// about five swings, while the angle grows to 12 degrees and the scale to 1.2. Progress 0
    /// gives the resting pose, which Show uses to reset the chest.
    /// </summary>
    private static void Rattle(SceneObject chest, float progress)
    {
        chest.LocalAngles = new(0, 160, MathF.Sin(progress * (14 + 18 * progress)) * 12 * progress);
        chest.LocalScale = new(1 + 0.2f * progress * progress);
    }

    private void Show(ChestData chest, string itemName, Sprite icon, Rarity rarity)
    {
        if (!IsEnabled)
        {
            Init();
        }

        // When a chest is opened from this panel, the previous sequence may still exist; its
        // remaining steps must not touch the elements reset below.
        _opening.Kill();
        _item.Active = _details.Active = _buttons.Active = _hint.Active = false;
        _item.Show(rarity.UiColor, icon);
        _rarityLabel.SetView(rarity);
        _ribbon.Show(chest.RelatedKeyType == KeyType.Rare ? UIColor.Purple : UIColor.Blue, chest.Name.ToUpperInvariant());
        (_name.Text, _stage.Active, _glow.Color, _rays.Alpha) = (itemName.ToUpperInvariant(), true, Color.White, 0.12f);
        Rattle(_chest, 0);
        AudioManager.Instance.PlayAudio(AudioTypes.CardPurchase);
        // The drop ends at 0.3 seconds and the rattle at 1.0, while the glow turns to the rarity's
        // colour. Then Burst runs, and the item grows and rises for half a second with its details
        // slightly behind.
        _opening = Sequence.Of(this)
            .Append(_stage.SlideTo(_chestPosition, DropSeconds).From(new Vector2(0, 700)).Ease(Ease.OutBack))
            .Append(Tween.To(_chest, static _ => 0f, Rattle, 1f, RattleSeconds).Ease(Ease.Linear))
            .Join(Tween.To(_glow, static glow => glow.Color, static (glow, color) => glow.Color = color, rarity.Color, RattleSeconds))
            .Callback(() => Burst(rarity))
            .Append(_item.ScaleTo(1, 0.5f).From(Vector3.Zero).Ease(Ease.OutBack.Overshoot(2.5f)))
            .Join(_item.SlideTo(_itemPosition, 0.5f).From(_chestPosition))
            .Join(_details.ScaleTo(1, 0.35f).From(Vector3.Zero).Ease(Ease.OutBack).Delay(0.2f))
            .OnComplete(() => OfferMore(chest));
    }

    private void Burst(Rarity rarity)
    {
        // The enum's number sets the strength, so the order of the qualities matters here and in
        // the Epic check below. Rank 2, for example, gives a flash of 0.65 seconds, 38 and 780 for
        // the sparks, and a ray alpha of 0.36.
        int rank = (int)rarity.Quality;
        (_stage.Active, _item.Active, _details.Active, _rays.Alpha) = (false, true, true, 0.2f + 0.08f * rank);
        _flash.FadeTo(0, 0.35f + 0.15f * rank).From(1);
        _sparks.Emit(18 + 10 * rank, 600 + 90 * rank, rarity.Color);
        AudioManager.Instance.PlayAudio(rarity.Quality >= RarityQuality.Epic ? AudioTypes.LevelComplete : AudioTypes.CardAnimation);
    }

    private void OfferMore(ChestData chest)
    {
        (_hint.Active, _buttons.Active) = (true, HeroManager.Instance.UseItemSets && ChestPurchase.IsAffordable(chest));
        // Opening all makes sense only from two keys up. With fewer, that button hides and the
        // other moves from -230 to the centre.
        OpenAllButton.Active = ChestPurchase.GetKeyCount(chest) > 1;
        OpenAgainButton.Position = new(OpenAllButton.Active ? -230 : 0, 0);
        OpenAgainButton.Init(chest);
        OpenAllButton.Init(chest);
        _buttons.ScaleTo(1, 0.25f).From(Vector3.Zero).Ease(Ease.OutBack);
    }
}
