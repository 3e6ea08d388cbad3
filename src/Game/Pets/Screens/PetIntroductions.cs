using Engine;
using Game.Core;
using Game.Levels;
using Game.Player;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>Names on the road what a pet is good for: of one pet a run, until the player has heard of all that follow him.</summary>
internal sealed class PetIntroductions
{
    private const float Delay = 1.5f;

    /// <summary>A longer floating text would be cut off.</summary>
    private const int MaxLength = 24;

    private readonly HashSet<PetType> _introduced = [];

    public PetIntroductions() => EventChannels.LevelStarted.OnValueChanged += IntroduceNext;

    private void IntroduceNext()
    {
        var player = GameManager.Exists ? GameManager.Instance.PlayerManager : null; // not in a side mode
        if (player?.GetCrowdController().Pets.FirstOrDefault(pet => _introduced.Add(pet.PetType)) is { } pet)
        {
            var stat = pet.Config.GetActiveStatIncrease(PetShortcuts.Save.GetPetLevel(pet.PetType))[0];
            string effect = StatsDisplayConfig.Current.GetStatText(stat.StatType, stat.Value, StatDisplayType.TextOnly, useShortenedPostfix: true);
            string text = $"{pet.Config.Name}: {effect}";
            Sequence.Of(player).Interval(Delay).Callback(() => RunFloatingTexts.ShowReason(player, text.Length <= MaxLength ? text : effect));
        }
    }
}
