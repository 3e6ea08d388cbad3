using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>Tells whether a hard era's level was won, what was left of it, and what to do next.</summary>
public sealed class WaveResultView : Kit.Panel
{
    private readonly Kit.Text _result = new(size: 46) { Position = new(0, 28), Size = new(880, 64) };
    private readonly Kit.Text _nextStep = new(size: 34) { Position = new(0, -32), Size = new(880, 48), Color = Kit.PaleBlue };

    public WaveResultView()
        : base("inset_dark")
    {
        Size = new(926, 140);
        Children = [_result, _nextStep];
    }

    /// <summary>Stays hidden in eras without waves.</summary>
    public void Init()
    {
        var wave = EnemyWaveLevelEndController.Current;
        Active = wave != null;
        if (wave != null)
        {
            var progress = wave.Progress;
            _result.Text = progress.Result;
            _result.Color = progress.IsWon ? BrokenLayersView.FurtherColor : BrokenLayersView.ShortColor;
            _nextStep.Text = progress.NextStep;
        }
    }
}
