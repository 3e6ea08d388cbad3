using Engine;
using Game.Data;
using Game.Progression;
using Game.Progression.Screens;
using Game.Ui;

namespace Game.Tools;

internal sealed class TalentPages : IGalleryPages
{
    private const int Running = 4;

    public IEnumerable<GalleryPage> Pages =>
    [
        Tab("talents-locked") with { Progress = (1, 4, 2) },
        Tab("talents-empty"),
        Tab("talents-bonuses-empty") with { Script = static () => NavigationPages.OnTab<TalentsTab>(static _ => Dialog<TalentStatsInfoDialog>().Init()) },
        Page("talents-tree", static () => { }),
        Page("talents-second-queue", OpenSecondQueue) with { Save = static save => save.Root.SetTalentLevels(5, 5, 4, 3, 3, 3, 2, 2, 2, 1) },
        Page("talents-inspect", () => Inspect(2)),
        Page("talents-inspect-poor", static () =>
        {
            CurrencyManager.Instance.SetCurrency(new(CurrencyType.TalentTicket1, 3));
            Inspect(2);
        }),
        Page("talents-inspect-running", () => Inspect(Running)),
        Page("talents-inspect-locked", () => Inspect(7)),
        Page("talents-inspect-max", () => Inspect(0)),
        Page("talents-speed-up", () => Dialog<TalentSpeedUpDialog>().Init(Manager.Talents[Running])),
        Page("talents-finish", () => Dialog<TalentCompleteWithDiamondDialog>().Init(Manager.Talents[Running])),
        Page("talents-complete", () => Manager.SpeedUpResearch(Manager.Talents[Running], 9999)),
        Page("talents-bonuses", () => Dialog<TalentStatsInfoDialog>().Init()),
        Page("talents-no-ore", () => Dialog<NotEnoughTalentTicketDialog>().Init()),
        Page("talents-offer", () => Dialog<SecondResearchQueueIAPDialog>().Init()),
    ];

    private static TalentManager Manager => TalentManager.Instance;

    private static GalleryPage Tab(string name) => NavigationPages.At(name, NavigationState.Talents) with { Progress = (2, 4, 2) };

    private static GalleryPage Page(string name, Action show) => Tab(name) with
    {
        Save = static save => save.Root.SetTalentLevels(5, 5, 4, 1, 3, 0, 0),
        Script = () => StartResearchAndShow(show),
    };

    private static IEnumerator<Wait> StartResearchAndShow(Action show)
    {
        foreach (var (currency, amount) in new[] { (CurrencyType.TalentTicket1, 264), (CurrencyType.TalentTicket2, 55), (CurrencyType.ResearchSkipTicket, 3) })
        {
            CurrencyManager.Instance.SetCurrency(new(currency, amount));
        }

        Manager.TryStartResearch(Manager.Talents[Running]);
        Manager.SpeedUpResearch(Manager.Talents[Running], 1040);
        return NavigationPages.OnTab<TalentsTab>(_ => show());
    }

    private static void OpenSecondQueue()
    {
        Manager.ResearchController.ActivateSecondResearchQueue();
        Manager.TryStartResearch(Manager.Talents[2]);
    }

    private static void Inspect(int index) => Dialog<TalentInspectDialog>().Init(Manager.Talents[index]);

    private static T Dialog<T>()
        where T : DialogBase, new() => UIManager.Instance.GetDialog<T>();
}
