using System.Globalization;
using System.Numerics;
using Engine;
using Game.Core;
using Game.Integration.Screens;
using Game.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>The steps that scripted players are made of. All of them use real input, and throw instead of waiting forever.</summary>
internal static class Bot
{
    private const float TimeoutSeconds = 60, TapTimeoutSeconds = 10, SettleTimeoutSeconds = 180;

    /// <summary>Where to try an element whose centre is covered, as fractions of its size from the centre.</summary>
    private static readonly Vector2[] _tapOffsets = [new(0, 0), new(0, -0.3f), new(0, 0.3f), new(-0.3f, 0), new(0.3f, 0)];

    private static readonly PerHost<Context> _context = new(static () => new Context());

    private static Context Current => _context.Value;

    /// <summary>The calendar day of the playthrough, from 1.</summary>
    public static int Day => (Time.UtcNow.Date - Current.FirstDay).Days + 1;

    /// <summary>How well the player steers in the side modes.</summary>
    public static Steering Steering
    {
        get => Current.Steering;
        set => Current.Steering = value;
    }

    public static HashSet<AutoFeature> UsedFeatures => Current.UsedFeatures;

    /// <summary>Starts counting days and sets the receiver of <see cref="Report"/>.</summary>
    public static void Begin(Action<string> report)
    {
        Current.Report = report;
        Current.FirstDay = Time.UtcNow.Date;
    }

    /// <summary>Prints a line of <c>name=value</c> pairs, after the day.</summary>
    public static void Report(FormattableString line) => Current.Report($"day={Day} {line.ToString(CultureInfo.InvariantCulture)}");

    /// <summary>Prints a line and counts the feature as used.</summary>
    public static void Report(AutoFeature feature, FormattableString line)
    {
        UsedFeatures.Add(feature);
        Report(line);
    }

    /// <summary>True if a tap would reach the element now: it is shown, interactable, on screen and not covered.</summary>
    public static bool CanTap(Element? element) => FindTapPoint(element) != null;

    /// <summary>Waits until the element can be tapped, taps it, and waits until the game has handled the tap.</summary>
    public static IEnumerator<Wait> Tap(Element element)
    {
        var modal = element.FindInParents<Modal>();
        if (modal != null)
        {
            yield return Wait.Seconds(Modal.DoubleClickSeconds); // a modal takes a faster tap for half of a double click
        }

        yield return Wait.For(WaitFor(() => CanTap(element) && modal is not { AcceptsClicks: false }, $"{Describe(element)} to be tappable", TapTimeoutSeconds));
        if (Host.Current.Options.ReactionSeconds is > 0 and var reaction)
        {
            yield return Wait.Seconds(reaction + 0.1f); // the game ignores a tap on what has just appeared
        }

        if (FindTapPoint(element) is { } point)
        {
            yield return Wait.For(TapAt(point));
        }
    }

    /// <summary>Taps the button that shows this text, as soon as there is one.</summary>
    public static IEnumerator<Wait> Tap(string text)
    {
        yield return Wait.For(WaitFor(() => FindButton(text) != null, $"a \"{text}\" button", TapTimeoutSeconds));
        yield return Wait.For(Tap(FindButton(text)!));
    }

    public static IEnumerator<Wait> TapAt(Vector2 point)
    {
        Host.Current.Press(point);
        Host.Current.Release();
        yield return Wait.Frame;
        yield return Wait.Frame;
        yield return Wait.Frame;
    }

    public static IEnumerator<Wait> WaitFor(Func<bool> condition, string description, float timeout = TimeoutSeconds)
    {
        for (double deadline = Time.Real + timeout; !condition();)
        {
            ThrowIfPast(deadline, description);
            yield return Wait.Frame;
        }
    }

    /// <summary>Follows tutorials, closes whatever is open and leaves result screens and pages, until the home screen is at rest.</summary>
    public static IEnumerator<Wait> Settle() => TapUntil(IsAtRest, goesHome: true, "a way back to the home screen");

    /// <summary>Follows tutorials and closes popups and dialogs, but stays on the current page.</summary>
    /// <param name="keep">A dialog or popup to leave open.</param>
    public static IEnumerator<Wait> CloseModals(Modal? keep = null) =>
        TapUntil(() => !IsGuided && (TopModal() is not { } top || top == keep), goesHome: false, "popups and dialogs to close");

    /// <summary>Taps a button that starts a rewarded video, and waits for its end.</summary>
    public static IEnumerator<Wait> WatchVideo(Element button)
    {
        yield return Wait.For(Tap(button));
        yield return Wait.For(WaitFor(static () => Scenes.Find<RewardedVideoCard>() == null && FindTappable().Count > 0, "the end of the video"));
    }

    /// <summary>Moves the date forward, as if the player had been away.</summary>
    public static IEnumerator<Wait> AdvanceClock(TimeSpan time)
    {
        Time.DateOffset += time;
        yield return Wait.Seconds(1.1f); // timers look at the clock once a second
    }

    /// <summary>The controls that a tap would reach now, in drawing order.</summary>
    public static List<Element> FindTappable() => FindControls().FindAll(CanTap);

    /// <summary>The topmost tappable button with a label of this whole text, ignoring case.</summary>
    public static Button? FindButton(string text) => FindControls().OfType<Button>().LastOrDefault(button =>
    {
        var labels = new List<Label>();
        button.FindAllInTree(labels);
        return labels.Exists(label => label.Text.Equals(text, StringComparison.OrdinalIgnoreCase)) && CanTap(button);
    });

    public static Vector2? FindTapPoint(Element? element)
    {
        if (!element.IsAlive() || element is not { ActiveInScene: true, CanInteract: true })
        {
            return null;
        }

        foreach (var offset in _tapOffsets)
        {
            var point = element.ToWorld(new(element.Rectangle.Center + offset * element.ActualSize, 0)).XY();
            if (Screen.SafeArea.Contains(point) && Reaches(Input.HitTest(point), element))
            {
                return point;
            }
        }

        return null;
    }

    public static string Describe(Element? element) =>
        element == null ? "nothing" : element.Parent is Element parent and not Canvas ? $"{Describe(parent)}/{element.GetType().Name}" : element.GetType().Name;

    private static bool IsGuided => Current.Guides.Exists(static guide => guide.IsActive);

    private static bool IsAtRest() => AutoPlayer.IsAtHome() && !IsGuided && TopModal() == null && CanTap(UIManager.Instance.LevelStarterButton);

    private static IEnumerator<Wait> TapUntil(Func<bool> isDone, bool goesHome, string description)
    {
        for (double deadline = Time.Real + SettleTimeoutSeconds; !isDone();)
        {
            ThrowIfPast(deadline, description);
            if (Current.Guides.Find(static guide => guide.IsActive) is { } guide)
            {
                yield return Wait.For(guide.Follow());
            }
            else if (FindTapPoint(FindNextTap(goesHome)) is { } point)
            {
                yield return Wait.For(TapAt(point));
            }

            yield return Wait.Seconds(Modal.DoubleClickSeconds);
        }
    }

    private static Element? FindNextTap(bool goesHome)
    {
        if (Scenes.Find<UIManager>() == null)
        {
            return null; // still booting
        }

        if (Input.HitTest(Screen.Size / 2)?.FindInParents<TooltipController>() is { } tooltip)
        {
            return tooltip.FindInTree<Button>();
        }

        if (TopModal() is { } modal)
        {
            return FindExit(modal);
        }

        return !goesHome ? null : FindControls().FindLast(static control => IsWayOut(control) && CanTap(control)) ?? FindButton("Home");
    }

    /// <summary>A modal without a close button, such as a reward to claim, is left by its last button.</summary>
    private static Element? FindExit(Modal modal)
    {
        var exit = (modal as Popup)?.ExitButton ?? (modal as DialogBase)?.ExitButton;
        return CanTap(exit) ? exit : FindTappable().FindLast(control => control.FindInParents<Modal>() == modal && (IsWayOut(control) || IsFree(control) || IsTapCatcher(control)));
    }

    /// <summary>An invisible button over a whole modal, which closes a preview on any tap.</summary>
    private static bool IsTapCatcher(Element control) => control is Button { Parent: Modal, Color.A: 0 };

    private static bool IsWayOut(Element control) => control is ContinueButton or NoThanksButton or Kit.IconButton { Sprite.Name: "close" or "back" };

    /// <summary>Prices always contain a number.</summary>
    private static bool IsFree(Element control) => control is Kit.Button { Text.Length: > 0 } button and not RWAdButton && !button.Text.Any(char.IsDigit);

    /// <summary>The modal that takes input, judged by what a tap in the middle of the screen would hit.</summary>
    private static Modal? TopModal() => Input.HitTest(Screen.Size / 2)?.FindInParents<Modal>();

    private static List<Element> FindControls()
    {
        var controls = new List<Element>();
        Input.FindControls(controls);
        return controls;
    }

    /// <summary>A press goes to the nearest button above the element that it hits.</summary>
    private static bool Reaches(Element? hit, Element target)
    {
        for (var element = hit; element != null; element = element.Parent as Element)
        {
            if (element == target || element is Button)
            {
                return element == target || target.FindInParents<Button>() == element;
            }
        }

        return false;
    }

    private static void ThrowIfPast(double deadline, string description)
    {
        if (Time.Real > deadline)
        {
            throw new TimeoutException(
                $"Timed out waiting for {description}. State: {Scenes.Find<UIManager>()?.CurrentState}. " +
                $"In the middle: {Describe(Input.HitTest(Screen.Size / 2))}. Tappable: {string.Join(", ", FindTappable().Select(Describe))}.");
        }
    }

    private sealed class Context
    {
        public List<IAutoPlayerGuide> Guides { get; } = Discovery.CreateAll<IAutoPlayerGuide>();

        public HashSet<AutoFeature> UsedFeatures { get; } = [];

        public Action<string> Report { get; set; } = static _ => { };

        public Steering Steering { get; set; } = Steering.Best;

        public DateTime FirstDay { get; set; } = Time.UtcNow.Date;
    }
}
