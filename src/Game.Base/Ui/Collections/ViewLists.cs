using Engine;

namespace Game.Ui;

public static class ViewLists
{
    /// <summary>Shows the first <paramref name="count"/> views, creating the missing ones, and hides the rest.</summary>
    /// <param name="create">Creates the view with the given index and adds it to its parent.</param>
    public static void ShowItems<TView>(this List<TView> views, int count, Func<int, TView> create, Action<TView, int> fill)
        where TView : Element
    {
        while (views.Count < count)
        {
            views.Add(create(views.Count));
        }

        for (int i = 0; i < views.Count; i++)
        {
            views[i].Active = i < count;
            if (i < count)
            {
                fill(views[i], i);
            }
        }
    }
}
