using System.Text.Json;
using Engine;
using Game.Data;

namespace Game.Tools;

/// <summary>The kinds of stages, and the first request of each feature's tutorial.</summary>
internal sealed class TutorialPages : IGalleryPages
{
    /// <summary>Stages that ask to close a reveal.</summary>
    private static readonly (TutorialType Type, int Stage)[] _revealStages = [(TutorialType.HeroWithInventory, 4), (TutorialType.Cards, 4), (TutorialType.TimelinePass, 3)];

    public IEnumerable<GalleryPage> Pages =>
    [
        new("tutorial-first-level") { Progress = (1, 1, 1) },
        Sample("button", 0), Sample("menu-button", 1), Sample("button-top", 3), Sample("objects", 4), Sample("delayed-button", 5), Sample("free-play", 7),
        .. TutorialScenario.All().Select(static scenario => AtStage(scenario, 0)),
        .. _revealStages.Select(static entry => AtStage(TutorialScenario.All().Find(scenario => scenario.Type == entry.Type)!, entry.Stage)),
    ];

    /// <summary>A page with the tutorial's first request for a tap from the given stage on.</summary>
    public static GalleryPage AtStage(TutorialScenario scenario, int stage) =>
        Following(JsonNamingPolicy.KebabCaseLower.ConvertName(scenario.Type.ToString()) + (stage > 0 ? $"-{stage}" : ""), stage) with
        {
            Save = save =>
            {
                save.Get<PlayerData>().money = 0; // or news would wait until the coins are spent
                scenario.Prepare(save.Root);
            },
            Remote = scenario.Remote,
        };

    private static GalleryPage Sample(string name, int stage) => Following("stage-" + name, stage) with
    {
        Save = static save => save.Get<PlayerData>().money = 500, // for the upgrade
        Open = SampleTutorial.Start,
    };

    private static GalleryPage Following(string name, int stage) => new("tutorial-" + name) { Script = () => FollowTo(stage), Ready = () => AsksForTap(stage) };

    private static bool AsksForTap(int fromStage) => TutorialFollower.Running?.CurrentStage is { ExpectedTap: not null } stage && stage.TutorialIndex >= fromStage;

    private static IEnumerator<Wait> FollowTo(int stage)
    {
        yield return Wait.For(TutorialFollower.WaitForStart());
        yield return Wait.For(TutorialFollower.Follow(until: () => AsksForTap(stage)));
    }
}
