/*
 * Builds one pedestal and one slot button per configured slot, with the total damage, the groups
 * button and a help button around them. The tab calls Init when it is shown, which sets everything
 * without animation; later data changes arrive through OnDataChanged and run the same Refresh with
 * animation. The stage's size and position depend on whether any slot button offers a purchase.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Screens;
using Game.Ui;
using static Game.Champions.Screens.ChampionShortcuts;

namespace Game.Champions.Screens;

/// <summary>The lineup: the active champions on their pedestals, their total damage and the group bonus.</summary>
public sealed class ChampionsDisplayContainer : Element
{
    public const float Height = 690;

    private const float Width = 1032;

    private readonly Kit.Stage _stage;
    private readonly StatView _damage = new();
    private readonly List<ChampionSlotButton> _slotButtons = [];

    public ChampionsDisplayContainer(ChampionsTab tab)
    {
        this.At(24, 0, Width, Height);
        int slots = Config.MaximumActiveChampionCount;
        var stage = _stage = Add(new Kit.Showcase(Width, Height)).Add(new Kit.Stage(1000, 600, slots) { Position = new(0, -10) });
        var order = ListUtils.GetMiddleFirstAlternatingOrder(slots).ToList();
        for (int slot = 0; slot < slots; slot++)
        {
            // A slot takes the pedestal whose index is the slot's position in the order. With an
            // order of 1, 0, 2, slot 0 would get pedestal 1 and slot 1 pedestal 0.
            var pedestal = stage.Pedestals[order.IndexOf(slot)];
            // Takes X from the pedestal's place on the stage, so that each button lines up with
            // its own pedestal.
            _slotButtons.Add(stage.Add(new ChampionSlotButton(tab, slot, pedestal) { Position = new(stage.ToPosition(pedestal.LocalPosition).X, 0) }));
        }

        _damage.MakeFlat();
        _damage.Setup(StatType.Damage, "Total ");
        Add(_damage.At(14, 16, 560, 84));
        GroupsButton = Add(new ChampionGroupsInfoButton(tab).At(Width - 230, 22, 100, 96));
        Add(new Kit.IconButton("help", 76) { OnClick = () => tab.GetDialog<ChampionsFeatureInfoDialog>().Init() }.CenterAt(Width - 66, 68));
        tab.OnDataChanged += () => Refresh(isAnimated: true);
    }

    /// <summary>By slot index.</summary>
    public IReadOnlyList<ChampionSlotButton> SlotButtons => _slotButtons;

    public ChampionGroupsInfoButton GroupsButton { get; }

    /// <summary>
    /// An active champion that is missing from the configuration adds 0 instead of failing.
    /// </summary>
    public static float CalculateTotalChampionDamage() => Save.GetActiveChampions().Sum(static active =>
        Config.TryGetChampion(active.Type, out var champion) ? champion.GetDamageIncrease(Save.GetChampionLevel(active.Type)) : 0);

    public void Init() => Refresh(isAnimated: false);

    /// <summary>A quarter of the pixels is enough behind a dialog.</summary>
    public void SetLowResolution(bool isLow) =>
        _stage.Renderer.OverrideCameraRectComponents(isLow ? CameraRectComponents.LowResolution : CameraRectComponents.Full);

    private void Refresh(bool isAnimated)
    {
        _slotButtons.ForEach(button => button.Refresh(isAnimated));
        // Read after the slot buttons have refreshed, so that it reflects their current state.
        // Without a purchase button the stage is enlarged to 1.12 and shifted by 40.
        bool isSlotForSale = _slotButtons.Exists(static button => button.PurchaseNowButton.Active);
        _stage.Position = new(0, isSlotForSale ? -10 : -50);
        _stage.LocalScale = new(isSlotForSale ? 1 : 1.12f);
        GroupsButton.Refresh(isAnimated);
        _damage.Show(CalculateTotalChampionDamage(), isAnimated);
    }
}
