using System.Numerics;
using System.Text.RegularExpressions;
using Engine;

namespace Game.Tests;

// Pointer input and on-screen text.
internal sealed partial class TestGame
{
    /// <summary>The text of every label on screen, without rich-text tags. Labels behind a dialog are left out.</summary>
    public List<string> VisibleTexts => VisibleLabels().ConvertAll(PlainText);

    /// <summary>Presses and releases the pointer at the element's center, in two frames. Anything covering the element gets the tap instead.</summary>
    public void Tap(Element element) => Host.Tap(element);

    /// <param name="seconds">By default long enough for a dialog to open and accept clicks.</param>
    public void TapAndWait(Element element, float seconds = 0.6f)
    {
        Tap(element);
        Wait(seconds);
    }

    /// <summary>Taps the visible label with this whole text, ignoring case and rich-text tags. Fails if none or several controls match.</summary>
    public void Tap(string text)
    {
        var matches = VisibleLabels().Where(label => PlainText(label).Equals(text, StringComparison.OrdinalIgnoreCase)).DistinctBy(HitTest).ToList();
        if (matches.Count != 1)
        {
            Assert.Fail($"Expected one visible \"{text}\", found {matches.Count}. On screen: {string.Join(" | ", VisibleTexts)}");
        }

        Tap(matches[0]);
    }

    /// <summary>The first active object or component of this type. Fails if there is none.</summary>
    public T Find<T>()
        where T : class => Scenes.Find<T>() ?? throw new InvalidOperationException($"No active {typeof(T).Name} in the scene.");

    private static string PlainText(Label label) => Regex.Replace(label.Text, "<[^>]*>", "").Trim();

    private static Vector2 Center(Element element) => Vector2.Transform(element.Rectangle.Center, element.WorldMatrix);

    private static IEnumerable<Element> InDrawOrder(Element element) => element is { ActiveInScene: true, Visible: true }
        ? element.Children.OfType<Element>().Where(child => child is not Canvas).SelectMany(InDrawOrder).Prepend(element)
        : [];

    private static IEnumerable<Element> SelfAndAncestors(Element? element)
    {
        for (; element != null; element = element.Parent as Element)
        {
            yield return element;
        }
    }

    private Element? HitTest(Element element) => Host.Ui.Dispatcher.HitTester.Find(Center(element));

    private List<Label> VisibleLabels()
    {
        var canvases = new List<Canvas>();
        foreach (var root in Host.Roots)
        {
            root.FindAllInTree(canvases);
        }

        var elements = canvases.Where(canvas => !canvas.IsWorldSpace).OrderBy(canvas => canvas.Order).SelectMany(InDrawOrder).ToList();
        return [.. elements.OfType<Label>().Where(label => PlainText(label) != "" && IsShown(label) && !IsCovered(label))];

        static bool IsShown(Label label) => Screen.SafeArea.Contains(Center(label)) &&
            SelfAndAncestors(label).All(element => element.Alpha > 0 && (!element.ClipsChildren || element.Contains(Center(label))));

        // Covered means that a tap would hit something drawn later that is not part of the label's own button.
        bool IsCovered(Label label) => HitTest(label) is { } hit && elements.IndexOf(hit) > elements.IndexOf(label) &&
            !SelfAndAncestors(hit).OfType<Button>().Take(1).Intersect(SelfAndAncestors(label)).Any();
    }
}
