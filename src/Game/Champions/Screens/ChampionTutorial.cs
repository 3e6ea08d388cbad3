using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Tutorials;
using Game.Ui;
using static Game.Champions.Screens.ChampionShortcuts;

namespace Game.Champions.Screens;

/// <summary>Gives the tokens for the first champion and has the player unlock and equip it.</summary>
public sealed class ChampionTutorial() : BaseTutorial(TutorialType.Champion)
{
    public override bool IsFeatureActive => Remote.data.IsActive;

    protected override bool IsTutorialEarlyOutAllowed => false;

    public override void SetTutorialDone()
    {
        if (!IsTutorialDone)
        {
            base.SetTutorialDone();
            OmbreluxLogger.Current.ChampionsActivated();
        }
    }

    protected override void ConstructTutorialStages()
    {
        if (Tab is not { } tab || !Config.TryGetNextUnlockableChampion(out var target))
        {
            VaskLogger.Log("No available locked champion, skipping tutorial!", LogCategoryType.Champion);
            AddAction("Skips the tutorial", () => SaveData.IsChampionTutorialDone = true);
            return;
        }

        if (!Remote.TryGetChampionUnlockPrice(target, out float price))
        {
            throw new InvalidOperationException("Missing price data!"); // the tutorial stays due, for a launch with a mended remote record
        }

        float missing = price - CurrencyType.ChampionUnlockToken.Balance();
        var panel = (TabbedPanel)tab.Panel;
        AddAction("Auto focuses hero tab", () => panel.Tabs[0].Select());
        AddMenuButton("Opens hero panel", NavigationState.Hero, say: "A champion wants to join your crowd!");
        if (panel.Tabs.Count > 1)
        {
            AddButton("Opens champions tab", () => tab.TabButton, 0.8f, 0.4f);
        }

        AddAction("Adds enough currency to unlock champion", () => TopUp(missing));
        if (missing > 0)
        {
            AddDelayedButton(
                "Exits champion currency earned dialog", () => tab.ChampionProgressAnimationDialog.ExitButton, ChampionProgressAnimationDialog.InitCompleteDuration, 0.1f);
        }

        AddButton("Opens champion unlock dialog", () => tab.InventoryContainer.Reveal(target).Button, 0.4f, say: "You have enough tokens for this one.");
        AddButton("Unlocks champion", () => tab.ChampionUnlockInspectDialog.UnlockButton, 0.5f);
        AddDelayedButton(
            "Activates champion", () => tab.ChampionUnlockAnimationDialog.EquipButton,
            ChampionUnlockAnimationDialog.InitDuration, 0.1f, say: "Equip your champion for the next run!");
    }

    /// <summary>The tokens and the done flag are saved together, so that a restart neither loses nor repeats the gift.</summary>
    private void TopUp(float tokens)
    {
        SetTutorialDone();
        if (tokens > 0)
        {
            CurrencyType.ChampionUnlockToken.Receive(tokens);
            DataManager.Instance.Save();
            UIManager.Instance.RewardDisplayController.DisplayReward(RewardType.ChampionUnlockToken, tokens);
        }
    }
}
