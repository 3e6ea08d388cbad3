using Engine;
using Game.Data;
using Game.Tutorials;
using Game.Ui;

namespace Game.Tools;

/// <summary>Watches the automatic player: reports tutorials, popups and new currencies as they come, and ends with a summary.</summary>
public sealed class Playthrough
{
    private readonly List<string> _problems = [];
    private readonly HashSet<CurrencyType> _currencies = [];

    /// <summary>Plays as <see cref="AutoPlayer.Play"/> does, and throws at the end if the game logged an error or a warning.</summary>
    public IEnumerator<Wait> Play(int levels, Action<string> report, AutoPlayOptions options)
    {
        var previousLog = Log.Sink;
        Log.Sink = line =>
        {
            report(line.Text);
            _problems.AddRange(line.IsTrace ? [] : [line.Text]);
        };
        BaseTutorial.OnTutorialComplete += ReportTutorial;
        var watching = Host.Current.Run(Watch());
        try
        {
            yield return Wait.For(AutoPlayer.Play(levels, report, options));
        }
        finally
        {
            watching.Stop();
            BaseTutorial.OnTutorialComplete -= ReportTutorial;
            Log.Sink = previousLog;
        }

        report(Summarize());
        if (_problems.Count > 0)
        {
            throw new InvalidOperationException($"The game logged {_problems.Count} errors or warnings. The first: {_problems[0]}");
        }
    }

    private static void ReportTutorial(TutorialType tutorial) => Bot.Report($"tutorial={tutorial}");

    private static string Join<T>(IEnumerable<T> names) => names.Any() ? string.Join(',', names) : "none";

    private IEnumerator<Wait> Watch()
    {
        while (true)
        {
            yield return Wait.Until(AutoPlayer.IsAtHome);
            if (UIManager.Instance.PopupController.GetActivePopups() is [_, ..] popups)
            {
                Bot.Report($"popups={popups.Count} minute={Time.Real / 60:0.0} types={Join(popups.Select(static popup => popup.PopupType))}");
            }

            ReportNewCurrencies();
            yield return Wait.Until(static () => !AutoPlayer.IsAtHome());
        }
    }

    private void ReportNewCurrencies()
    {
        var manager = CurrencyManager.Instance;
        var owned = manager.Currencies.Keys.Where(currency => manager.GetCurrencyAmount(currency) > 0 && _currencies.Add(currency)).ToList();
        if (owned.Count > 0)
        {
            Bot.Report($"new_currencies={Join(owned)}");
        }
    }

    private string Summarize()
    {
        // The compensation tutorial needs a saved game of an earlier version.
        var tutorials = TutorialManager.Instance.RegisteredTutorials.Where(static tutorial => tutorial.TutorialType != TutorialType.PetsV1Compensation)
            .ToLookup(static tutorial => tutorial.IsTutorialDone, static tutorial => tutorial.TutorialType);
        return $"summary timelines_passed={LevelData.Current.timelineIndex} " +
            $"tutorials={Join(tutorials[true])} features={Join(Bot.UsedFeatures.Order())} " +
            $"unfinished_tutorials={Join(tutorials[false])} unused_features={Join(Enum.GetValues<AutoFeature>().Except(Bot.UsedFeatures))} logged={_problems.Count}";
    }
}
