using Engine;
using Game.Core;
using Game.Data;
using Game.Levels.Screens;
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
    private readonly Kit.Text _hint = new(size: 44) { Color = Kit.Gold, Align = Anchor.Left };
    private readonly List<ChampionSlotButton> _slotButtons = [];
    private readonly ChampionsTab _tab;

    public ChampionsDisplayContainer(ChampionsTab tab)
    {
        _tab = tab;
        this.At(24, 0, Width, Height);
        int slots = Config.MaximumActiveChampionCount;
        var stage = _stage = Add(new Kit.Showcase(Width, Height)).Add(new Kit.Stage(1000, 600, slots) { Position = new(0, -10) });
        var order = ListUtils.GetMiddleFirstAlternatingOrder(slots).ToList();
        for (int slot = 0; slot < slots; slot++)
        {
            var pedestal = stage.Pedestals[order.IndexOf(slot)];
            _slotButtons.Add(stage.Add(new ChampionSlotButton(tab, slot, pedestal) { Position = new(stage.ToPosition(pedestal.LocalPosition).X, 0) }));
        }

        _damage.MakeFlat();
        _damage.Setup(StatType.Damage, "Total ", static (_, text, _, value) => text.Text = BalanceFormatter.FormatBonus(value));
        Add(_damage.At(14, 16, 560, 84));
        Add(_hint.At(36, 26, 660, 60));
        GroupsButton = Add(new ChampionGroupsInfoButton(tab).At(Width - 304, 22, 184, 96));
        Add(new Kit.IconButton("help", 76) { OnClick = () => tab.GetDialog<ChampionsFeatureInfoDialog>().Init() }.CenterAt(Width - 66, 68));
        tab.OnDataChanged += () => Refresh(isAnimated: true);
        tab.OnStateChange += ShowHint;
    }

    /// <summary>By slot index.</summary>
    public IReadOnlyList<ChampionSlotButton> SlotButtons => _slotButtons;

    public ChampionGroupsInfoButton GroupsButton { get; }

    /// <summary>With the bonuses of groups.</summary>
    public static float CalculateTotalChampionDamage() => ChampionGain.GetLineup(Save.GetActiveChampions().Select(static active => active.Type))
        .Sum(static member => member.Champion.GetDamageIncrease(Save.GetChampionLevel(member.Champion.ChampionType)) + member.TeamDamage);

    public void Init() => Refresh(isAnimated: false);

    /// <summary>A quarter of the pixels is enough behind a dialog.</summary>
    public void SetLowResolution(bool isLow) =>
        _stage.Renderer.OverrideCameraRectComponents(isLow ? CameraRectComponents.LowResolution : CameraRectComponents.Full);

    private void ShowHint(ChampionTabState state)
    {
        _damage.Visible = state == ChampionTabState.Default;
        _hint.Visible = state != ChampionTabState.Default;
        _hint.Text = state == ChampionTabState.ClickSlotToSwapChampions && Config.TryGetChampion(_tab.ChampionToSwapIn, out var newcomer)
            ? $"Who makes room for {newcomer.Name}?"
            : "Pick a champion below";
    }

    private void Refresh(bool isAnimated)
    {
        _slotButtons.ForEach(button => button.Refresh(isAnimated));
        GroupsButton.Refresh(isAnimated);
        _damage.Show(CalculateTotalChampionDamage(), isAnimated);
    }
}
