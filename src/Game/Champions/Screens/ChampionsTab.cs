/*
 * Hosts the lineup and the inventory and decides what a click on either means. The meaning depends
 * on ChampionTabState: by default clicks open dialogs, in one mode an empty slot waits for a
 * champion, and in the other a champion waits for a slot. SetState is the way into each mode and
 * tells the inventory through OnStateChange. Changes to the save data come in through the handlers
 * added in Setup and go out to both containers as OnDataChanged, but only while the tab is shown.
 */
using Game.Data;
using Game.Integration;
using Game.Ui;
using static Game.Champions.Screens.ChampionShortcuts;

namespace Game.Champions.Screens;

/// <summary>The lineup above the list of all champions. Routes the clicks of both.</summary>
[PanelTab(NavigationState.Hero, 2)]
public sealed class ChampionsTab() : PanelTabBase("CHAMPIONS", new NavigationPanelLockController(NavigationState.Champions, "viking"))
{
    private const int NoSlot = -1;

    /// <summary>
    /// Has a meaning only in the ClickSlotToSwapChampions state; ToggleChampionActive sets it just
    /// before entering that state.
    /// </summary>
    private ChampionType _championToSwapIn;

    public event Action<ChampionTabState>? OnStateChange;

    /// <summary>Raised when a champion, a slot or a champion currency has changed.</summary>
    public event Action? OnDataChanged;

    public ChampionTabState ChampionTabState { get; private set; }

    /// <summary>The empty slot that waits for a champion, or -1.</summary>
    public int AssignTargetSlotIndex { get; private set; } = NoSlot;

    public ChampionsDisplayContainer Lineup { get; private set; } = null!;

    public ChampionsInventoryContainer InventoryContainer { get; private set; } = null!;

    public ChampionInspectDialog ChampionInspectDialog => GetCoveringDialog<ChampionInspectDialog>();

    public ChampionUnlockInspectDialog ChampionUnlockInspectDialog => GetCoveringDialog<ChampionUnlockInspectDialog>();

    public ChampionUnlockAnimationDialog ChampionUnlockAnimationDialog => GetCoveringDialog<ChampionUnlockAnimationDialog>();

    public ChampionProgressAnimationDialog ChampionProgressAnimationDialog => GetCoveringDialog<ChampionProgressAnimationDialog>();

    public override bool IsFeatureActive => Remote.data.IsActive;

    public override ReadOnlySpan<CurrencyType> MainCurrenciesToDisplay => [CurrencyType.Diamond];

    public override ReadOnlySpan<CurrencyType> FeatureCurrenciesToDisplay => [CurrencyType.ChampionUpgradeToken];

    /// <summary>
    /// A locked tab gets no indicator, even if something could be unlocked or levelled up.
    /// </summary>
    public override bool ShouldEnablePanelIndicator => !IsLocked && (Save.IsAnyChampionUnlockable() || Save.IsAnyChampionLevelUpAffordable());

    /// <summary>
    /// Hidden while the tab has the focus, when the player can already see what is available.
    /// </summary>
    protected override bool ShowsIndicator => !IsFocused && ShouldEnablePanelIndicator;

    public override void Setup(TabButton tabButton, SlidingPanelBase panel)
    {
        base.Setup(tabButton, panel);
        ChampionsSaveController.OnChampionUnlocked += OnChampionUnlocked;
        ChampionsSaveController.OnChampionLevelUp += (_, _) => Refresh();
        ChampionsSaveController.OnChampionActiveStatusChanged += (_, _) => Refresh();
        ChampionsSaveController.OnSlotStateChanged += (_, _) => Refresh();
        ChampionsSaveController.OnChampionGroupActiveCountChanged += _ => Refresh();
        // The unlock token and each champion's shards share one displayer for their rewards. The
        // upgrade token is only watched for changes, so it is added separately below.
        List<CurrencyType> progressCurrencies = [CurrencyType.ChampionUnlockToken, .. Config.Champions.Select(static champion => champion.ShardType)];
        var displayer = new ChampionRewardDisplayer(this);
        progressCurrencies.ForEach(currency => UIManager.Instance.RewardDisplayController.RegisterCustomRewardDisplay(currency.AsRewardType(), displayer));
        WatchCurrencies(Refresh, [.. progressCurrencies, CurrencyType.ChampionUpgradeToken]);
    }

    public override void OnTabFocus()
    {
        base.OnTabFocus();
        OmbreluxLogger.Current.ChampionsTabClicked();
    }

    public override void OnParentPanelUnfocused()
    {
        // Frees the assets of champions that aren't active once the player leaves the panel.
        ChampionsManager.Instance.AddressableController.ReleaseInactiveChampionsAssets();
        RefreshIndicator();
    }

    public void ChampionSlotClicked(int slotIndex)
    {
        // Checked first, because in this mode a click on an occupied slot must replace its
        // champion, not inspect it.
        if (ChampionTabState == ChampionTabState.ClickSlotToSwapChampions)
        {
            Activate(_championToSwapIn, slotIndex);
        }
        else if (Save.TryGetChampionTypeFromSlot(slotIndex, out var occupant))
        {
            // Works in the assigning mode too: clicking an occupied slot opens its champion and
            // drops the pending assignment.
            ChampionInspectDialog.Init(occupant);
            SetState(ChampionTabState.Default);
        }
        else if (slotIndex == AssignTargetSlotIndex)
        {
            SetState(ChampionTabState.Default);
        }
        else
        {
            SetState(ChampionTabState.ClickChampionToAssignToSlot, slotIndex);
        }
    }

    public void ChampionViewClicked(ChampionType championType)
    {
        // Other combinations do nothing: a locked champion can't be put into a waiting slot, and
        // cards don't react while a slot is being chosen for a swap.
        switch (ChampionTabState, Save.IsChampionUnlocked(championType))
        {
            case (ChampionTabState.Default, true):
                ChampionInspectDialog.Init(championType);
                break;
            case (ChampionTabState.Default, false):
                ChampionUnlockInspectDialog.Init(championType);
                break;
            case (ChampionTabState.ClickChampionToAssignToSlot, true):
                Activate(championType, AssignTargetSlotIndex);
                break;
        }
    }

    /// <summary>Unequips an active champion. Equips any other one, asking for a slot if several are open and none is free.</summary>
    public void ToggleChampionActive(ChampionType championType)
    {
        OmbreluxLogger.Current.ChampionEquipButtonClicked(championType);
        if (Save.IsChampionActive(championType))
        {
            Save.DeactivateChampion(championType);
        }
        else if (Save.TryGetEmptySlot(out int slot) || Save.IsOnlyFirstSlotUnlocked())
        {
            // With just the first slot open there is no choice to offer, so the champion goes
            // there even if it is taken. Max turns a negative index from the failed search into
            // slot 0.
            Activate(championType, Math.Max(0, slot));
        }
        else
        {
            _championToSwapIn = championType;
            SetState(ChampionTabState.ClickSlotToSwapChampions);
        }
    }

    /// <summary>
    /// Leaving out the slot resets the target to -1, so each change to another mode also forgets
    /// the waiting slot.
    /// </summary>
    public void SetState(ChampionTabState state, int targetSlotIndex = NoSlot)
    {
        (ChampionTabState, AssignTargetSlotIndex) = (state, targetSlotIndex);
        // Raised after both properties are set, so that listeners read the new values.
        OnStateChange?.Invoke(state);
    }

    protected override void Build()
    {
        Lineup = Content.Add(new ChampionsDisplayContainer(this));
        // The list starts at 704, below the lineup's 690 and a gap of 14.
        InventoryContainer = Content.Add(new ChampionsInventoryContainer(this).Inset(0, ChampionsDisplayContainer.Height + 14, 0, 0));
    }

    protected override void OnShown()
    {
        Lineup.Init();
        InventoryContainer.Init();
        SetState(ChampionTabState.Default);
    }

    /// <summary>
    /// Drops a half-finished choice, so that it isn't still pending when the tab is next shown.
    /// </summary>
    protected override void OnHidden() => SetState(ChampionTabState.Default);

    /// <summary>
    /// The null check covers a call before Build has created the lineup.
    /// </summary>
    protected override void OnCoverChanged() => Lineup?.SetLowResolution(IsCovered);

    private void Activate(ChampionType championType, int slotIndex)
    {
        MenuSounds.Current.Equipped.Play();
        Save.ActivateChampion(championType, slotIndex);
        SetState(ChampionTabState.Default);
    }

    private void OnChampionUnlocked(ChampionType championType)
    {
        // Makes room for the unlock celebration, which opens next.
        UIManager.Instance.CloseDialog<ChampionProgressAnimationDialog>();
        ChampionUnlockAnimationDialog.Init(championType);
        Refresh();
    }

    private void Refresh()
    {
        RefreshIndicator();
        // A hidden tab skips the update without missing anything, since OnShown initialises both
        // containers again.
        if (IsShown)
        {
            OnDataChanged?.Invoke();
        }
    }
}
