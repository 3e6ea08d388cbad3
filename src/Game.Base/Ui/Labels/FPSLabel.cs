/*
 * Collects the frame rate of each update and rewrites the text about every half second, with
 * either the interval's mean or a smoothed median.
 */
using Engine;

namespace Game.Ui;

/// <summary>A diagnostic readout of frames per second and frame time.</summary>
public sealed class FPSLabel(float size = 30) : Kit.Text(size: size), ILabel
{
    private const float UpdateInterval = 0.5f, MedianLearnRate = 0.05f, AverageLearnRate = 0.1f;

    private float _accumulated;
    private float _timeLeft = UpdateInterval;
    private float _median;
    private float _average;
    private int _frames;

    /// <summary>True to show a running estimate of the median, which ignores single slow frames.</summary>
    public bool ShowMedian { get; init; }

    public void UpdateData()
    {
        // A zero frame time would make the division below infinite and spoil the sum.
        if (Time.Delta <= 0 || Time.RealDelta <= 0)
        {
            return;
        }

        _timeLeft -= Time.Delta;
        _accumulated += 1 / Time.RealDelta;
        _frames++;
        if (_timeLeft <= 0)
        {
            float fps = _accumulated / _frames;
            _average += (fps - _average) * AverageLearnRate;
            // Each step is capped at 5% of the running average: near 60 FPS, one interval at 10
            // lowers the median by only about 3. Both estimates climb from 0, so early medians are
            // low.
            _median += MathF.CopySign(MathF.Min(_average * MedianLearnRate, MathF.Abs(fps - _median)), fps - _median);
            float shown = ShowMedian ? _median : fps;
            Write($"{shown:F2} FPS\n({1000 / shown:F1} ms)");
            _accumulated = 0;
            _frames = 0;
            // Adding instead of assigning carries an overshoot into the next interval.
            _timeLeft += UpdateInterval;
        }
    }

    protected override void Update() => UpdateData();
}
