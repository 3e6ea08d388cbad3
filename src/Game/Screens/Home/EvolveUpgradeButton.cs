/*
 * Extends the upgrade tile with a row of pips and a glow for levels past the base maximum. Two
 * levels are in play: the saved level sets the price and the pips, while the level from
 * GetWarriorUpgradeTrueLevel is the one displayed. UpdateData therefore refreshes the base tile
 * first and derives pips and glow from the result.
 */
using Game.Data;
using Game.Levels;
using Game.Player;
using Game.Ui;

namespace Game.Screens;

/// <summary>Shows the purchases made towards the warriors' next level. Talents raise the maximum level.</summary>
public sealed class EvolveUpgradeButton : UpgradeButton
{
    private readonly Kit.Icon[] _levelUpIndicators = new Kit.Icon[PlayerData.EvolvesPerWarriorLevel];
    private readonly Kit.Glow _warriorMaxLevelPremiumView;

    public EvolveUpgradeButton()
        : base(UpgradeType.Evolve, UIColor.Green, "evolve", "Evolve")
    {
        _warriorMaxLevelPremiumView = MainView.Add(new Kit.Glow(150) { Active = false, SiblingIndex = 0, Components = [new AlphaTweener()] }.CenterAt(68, 74));
        for (int i = 0; i < _levelUpIndicators.Length; i++)
        {
            // The unlit pip stays in place, and the lit one at the same spot is toggled. Centres
            // run 41, 68, 95 and so on.
            MainView.Add(new Kit.Icon("pip_off", 26).CenterAt(41 + i * 27, 148));
            _levelUpIndicators[i] = MainView.Add(new Kit.Icon("pip_on", 26).CenterAt(41 + i * 27, 148));
        }
    }

    public int ShownIndicators => _levelUpIndicators.Count(indicator => indicator.Active);

    internal int MaxLevel => UpgradeCardData.GetMaxEvolveLevel();

    public override void UpdateData()
    {
        RefreshUpgradeButton();
        // IsMaxLevel tests the displayed level set just above. With three pips, saved level 1
        // lights none, 3 lights two and 4 lights none again.
        ShowIndicators(IsMaxLevel ? _levelUpIndicators.Length : (SavedLevel - 1) % _levelUpIndicators.Length);
        int baseMaximum = UpgradeCardData.data.maxLevel;
        // At exactly the base maximum, the glow needs a button that can still be tapped, so
        // IsExecutable must already be refreshed.
        _warriorMaxLevelPremiumView.Active = SavedLevel > baseMaximum || (SavedLevel == baseMaximum && IsExecutable);
    }

    protected override void SubscribeEvents()
    {
        base.SubscribeEvents();
        StatsCalculator.OnStatChange += WarriorStatsChanged;
    }

    protected override void UnsubscribeEvents()
    {
        base.UnsubscribeEvents();
        StatsCalculator.OnStatChange -= WarriorStatsChanged;
    }

    protected override void RefreshUpgradeButton()
    {
        // Price and button mode come from the saved level; the next call then replaces only the
        // displayed level.
        UpdateUI(SavedLevel);
        SetLevel(PlayerData.Current.GetWarriorUpgradeTrueLevel());
    }

    protected override void SetMaxLevelMode()
    {
        base.SetMaxLevelMode();
        ShowIndicators(_levelUpIndicators.Length);
    }

    protected override void PlayEffect() => GameManager.Instance.PlayerManager?.PlayYearUpgradeParticle();

    private void WarriorStatsChanged(StatChangeParams change)
    {
        // The "or" belongs to the pattern, so the source check applies to both stat types.
        if ((change.StatSourceFlag & UpgradeCardDataSettings.EvolveSources) != 0 && change.StatType is StatType.WarriorUpgrade or StatType.WarriorUpgradeMaxLevel)
        {
            UpdateData();
        }
    }

    private void ShowIndicators(int count)
    {
        for (int i = 0; i < _levelUpIndicators.Length; i++)
        {
            _levelUpIndicators[i].Active = i < count;
        }
    }
}
