using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>Pooled reward views in centred rows of about equal length, shrunk if they don't fit the element.</summary>
public class RewardGrid : Element
{
    private const float Gap = 24;
    private const float Step = RewardDisplayView.Side + Gap;

    private readonly List<RewardDisplayView> _views = [];

    public int Columns { get; init; } = 4;

    public IReadOnlyList<RewardDisplayView> Views => _views;

    /// <summary>The height that the rows need at full size.</summary>
    public float FullHeight => Rows * Step - Gap;

    private int Rows => (_views.Count + Columns - 1) / Columns;

    /// <summary>Replaces the rewards shown.</summary>
    /// <param name="popIn">True to let the views appear one after another.</param>
    public void Show(IEnumerable<(RewardType Type, float Amount)> rewards, bool popIn = true, int amountTextMaxSize = RewardDisplayView.AmountTextMaxSize)
    {
        Clear();
        foreach (var (type, amount) in rewards)
        {
            var view = RewardDisplayView.Template.Take(this)!;
            view.Init(type, amount, !popIn, amountTextMaxSize);
            view.SiblingIndex = _views.Count;
            _views.Add(view);
            if (popIn)
            {
                view.PlayFadeInAnimation();
            }
        }

        PlaceViews();
    }

    public void Clear()
    {
        _views.ForEach(static view => view.Exit());
        _views.Clear();
    }

    private void PlaceViews()
    {
        int count = _views.Count;
        int rows = Math.Max(1, Rows);
        int columns = (count + rows - 1) / rows;
        var fit = ActualSize / new Vector2(columns * Step - Gap, FullHeight);
        float scale = MathF.Min(1, MathF.Min(fit.X, fit.Y));
        for (int i = 0; i < count; i++)
        {
            int row = i / columns;
            int inRow = Math.Min(columns, count - row * columns);
            _views[i].Position = new Vector2(i % columns - (inRow - 1) / 2f, (rows - 1) / 2f - row) * Step * scale;
            _views[i].LocalScale = new(scale);
        }
    }
}
