using Game.Core;
using Game.Player;

namespace Game.Champions;

/// <summary>The active champions in a crowd.</summary>
public sealed class ChampionLineup : CrowdLineup<ChampionType, ChampionWarrior>
{
    /// <summary>Whatever the remote switch says: it hides the screens, but takes no champion out of the crowd.</summary>
    protected override IEnumerable<ChampionType> ChosenTypes => Save.GetActiveChampions().Select(static active => active.Type);

    private static ChampionsSaveController Save => ChampionsManager.Instance.SaveController;

    protected override ChampionWarrior? Create(ChampionType type)
    {
        if (!ChampionsManager.Instance.Config.TryGetChampion(type, out var champion))
        {
            VaskLogger.Log("Missing champion data!", LogCategoryType.Champion);
            return null;
        }

        var warrior = Crowd.Add(new ChampionWarrior());
        warrior.Setup(champion, Save.GetChampionLevel(type));
        return warrior;
    }

    protected override void Reuse(ChampionType type, ChampionWarrior member) => member.SetLevel(Save.GetChampionLevel(type));

    protected override void OnCreated()
    {
        ChampionsSaveController.OnChampionActiveStatusChanged += OnActiveStatusChanged;
        ChampionsSaveController.OnChampionLevelUp += OnLevelUp;
    }

    protected override void OnDestroyed()
    {
        ChampionsSaveController.OnChampionActiveStatusChanged -= OnActiveStatusChanged;
        ChampionsSaveController.OnChampionLevelUp -= OnLevelUp;
    }

    private void OnActiveStatusChanged(ChampionType type, bool isActive) => Refresh();

    private void OnLevelUp(ChampionType type, int level) => RefreshMember(type);
}
