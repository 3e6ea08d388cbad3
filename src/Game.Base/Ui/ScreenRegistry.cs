using Engine;
using Game.Core;

namespace Game.Ui;

/// <summary>Builds the registered screens on first use, and passes state changes to them.</summary>
internal sealed class ScreenRegistry(Canvas canvas)
{
    private readonly List<Entry> _entries = [.. UICatalog.Screens.Select(static screen => new Entry(screen.Class, screen.Attribute))];

    public void BuildBootScreens()
    {
        foreach (var entry in _entries.Where(static entry => entry.Attribute.BuildAtBoot))
        {
            GetOrBuild(entry);
        }
    }

    public T Get<T>()
        where T : StateUIElement =>
        (T)GetOrBuild(_entries.Find(static entry => entry.Class == typeof(T))
            ?? throw new InvalidOperationException($"{typeof(T).Name} has no [UIScreen] attribute."));

    /// <summary>Overlay labels go first: they must read their values before a panel below them pays its rewards.</summary>
    public void OnStateChanged(State state)
    {
        foreach (var entry in _entries.OrderBy(static entry => entry.Attribute.Layer != ScreenLayer.Overlay))
        {
            if (entry.Attribute.States.Contains(state))
            {
                GetOrBuild(entry);
            }

            foreach (var element in entry.Elements)
            {
                if (element.IsAlive())
                {
                    element.OnStateChange();
                }
            }
        }
    }

    private StateUIElement GetOrBuild(Entry entry) => entry.Screen ?? Build(entry);

    private StateUIElement Build(Entry entry)
    {
        var screen = entry.Screen = canvas.Add((StateUIElement)Activator.CreateInstance(entry.Class)!);
        screen.SiblingIndex = _entries.TakeWhile(other => other != entry).Count(static other => other.Screen != null);
        screen.FindAllInTree(entry.Elements, includeInactive: true);
        foreach (var element in entry.Elements)
        {
            element.IsInRegistry = true;
            element.Setup();
        }

        return screen;
    }

    private sealed class Entry(Type screenClass, UIScreenAttribute attribute)
    {
        public Type Class { get; } = screenClass;

        public UIScreenAttribute Attribute { get; } = attribute;

        /// <summary>Null until the screen is built.</summary>
        public StateUIElement? Screen { get; set; }

        /// <summary>The screen and the state elements nested in it, parents first.</summary>
        public List<StateUIElement> Elements { get; } = [];
    }
}
