using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>Steps in one column, with their icons on the right and the left in turn. A feature derives a class that passes its steps.</summary>
public abstract class AlternatingFeatureInfoDialog : FeatureInfoDialog
{
    private const float StepHeight = 232, Gap = 24;

    private readonly List<FeatureInfoView> _featureInfoViews = [];

    protected AlternatingFeatureInfoDialog(string title, UIColor color, params FeatureViewData[] steps)
        : base(title, color, steps.Length * (StepHeight + Gap) - Gap)
    {
        for (int i = 0; i < steps.Length; i++)
        {
            var view = new FeatureInfoView(steps[i], color, isLeftSide: i % 2 == 1, isLastSibling: i == steps.Length - 1);
            _featureInfoViews.Add(Window.Body.Add(view.At(0, 32 + i * (StepHeight + Gap), BodyWidth, StepHeight)));
            view.SiblingIndex = 0; // each arrow overlaps the step below it
        }
    }

    protected override float InsertSteps(Sequence sequence, float time) =>
        _featureInfoViews.Aggregate(time, (start, view) => view.InsertInitSequence(sequence, start));
}
