/*
 * Presents a newly unlocked champion in a timed sequence that reveals the rarity, the stage, a
 * cheer with sound and finally the buttons. Init stores the champion type, which both button
 * handlers read later. Equipping closes the dialog and leaves the choice of a slot to the tab.
 */
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Ui;
using static Game.Champions.Screens.ChampionShortcuts;

namespace Game.Champions.Screens;

/// <summary>Celebrates a new champion and offers to equip it.</summary>
public sealed class ChampionUnlockAnimationDialog : ChampionAnimationDialog
{
    public const float InitDuration = 2.1f;

    private ChampionType _championType;

    public ChampionUnlockAnimationDialog() =>
        EquipButton = Add(new Kit.Button(UIColor.Green, "EQUIP", 64) { Position = new(0, FooterY), Size = new(500, 164), OnClick = OnEquipButtonClicked });

    public Kit.Button EquipButton { get; }

    public void Init(ChampionType championType)
    {
        _championType = championType;
        // A type missing from the configuration starts no presentation.
        if (Config.TryGetChampion(championType, out var champion))
        {
            // The exit button pops in one ElementOrderDelay after the equip button, which starts
            // at 1.3 s.
            Present(champion, useWeapon: true)
                .Insert(2 * ElementOrderDelay, Pop(RarityLabel))
                .Insert(3 * ElementOrderDelay, Pop(Stage))
                .Callback(Celebrate)
                .Insert(1.3f, Pop(EquipButton))
                .Insert(1.3f + ElementOrderDelay, Pop(ExitButton!));
        }
    }

    protected override void ExitButtonClicked()
    {
        OmbreluxLogger.Current.ChampionUnlockDialogExitClicked(_championType);
        base.ExitButtonClicked();
    }

    private void Celebrate()
    {
        Warrior.PlayVictory();
        AudioManager.Instance.PlayAudio(AudioTypes.CardUpgrade);
    }

    private void OnEquipButtonClicked()
    {
        // Closes first, because the toggle may ask the player to click a slot in the tab
        // underneath.
        Exit();
        Tab?.ToggleChampionActive(_championType);
    }
}
