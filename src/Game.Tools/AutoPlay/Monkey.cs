using System.Numerics;
using System.Runtime.CompilerServices;
using Engine;
using Game.Core;
using Game.Data;
using Game.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>Taps and drags at random, mostly on real controls. Throws on a logged error, a negative balance or a dead end, or if it hardly reaches any control.</summary>
public sealed class Monkey(Action<string> report)
{
    /// <summary>A run takes about half a minute, so the start area is left alone for this long after each.</summary>
    private const float MenuSecondsPerRun = 45;
    private const float SecondsBetweenDeadEndChecks = 75;

    /// <summary>A minute is enough for the first level, which has no menus, and a look around.</summary>
    private const float SecondsToLookAround = 60;
    private const int MinControls = 10;
    private const int RememberedActions = 12, DragFrames = 8;

    private readonly Rng _rng = new(Rng.Shared.NextInt(int.MaxValue));
    private readonly Queue<string> _lastActions = new();
    private readonly ConditionalWeakTable<Element, StrongBox<int>> _tapCounts = []; // weak, so that closed screens can be collected
    private readonly SortedSet<string> _screens = [];
    private readonly List<string> _errors = [];
    private double _lastRunTime = double.NegativeInfinity;
    private int _actionCount, _controlCount;

    public IEnumerator<Wait> Play(float seconds)
    {
        var previousLog = Log.Sink;
        bool hasPassed = false;
        Log.Sink = line => _errors.AddRange(line.IsTrace ? [] : [line.Text]);
        try
        {
            yield return Wait.For(Bot.WaitFor(AutoPlayer.IsAtHome, "the home screen"));
            for (double end = Time.Real + seconds; Time.Real < end;)
            {
                for (double check = Math.Min(end, Time.Real + SecondsBetweenDeadEndChecks); Time.Real < check;)
                {
                    yield return Wait.For(Act());
                    CheckInvariants();
                }

                Remember("return home");
                yield return Wait.For(Bot.Settle());
                CheckInvariants();
            }

            if (seconds >= SecondsToLookAround && _controlCount < MinControls)
            {
                throw new InvalidOperationException($"Only {_controlCount} controls could be reached in {seconds} s.");
            }

            hasPassed = true;
        }
        finally
        {
            Log.Sink = previousLog;
            report(hasPassed
                ? $"actions={_actionCount} controls={_controlCount} screens={string.Join(',', _screens)}"
                : $"Last actions:\n  {string.Join("\n  ", _lastActions)}");
        }
    }

    private IEnumerator<Wait> Act()
    {
        yield return Wait.EndOfFrame; // earlier, the screen could still change before the press
        _actionCount++;
        bool isInRun = UIManager.Instance.CurrentState == State.InGame;
        _lastRunTime = isInRun ? Time.Real : _lastRunTime;
        yield return Wait.For(_rng.NextInt(200) switch
        {
            0 => SkipTime(),
            < 20 => Drag(),
            < 36 => Tap(RandomPoint(), times: 1),
            < 140 when isInRun => Drag(),
            < 60 => TapControl(times: 2 + _rng.NextInt(3)),
            _ => TapControl(times: 1),
        });
        if (_rng.NextInt(3) > 0)
        {
            yield return Wait.Seconds(_rng.Range(0, 0.5f));
        }
    }

    /// <summary>Takes the less used of two random controls, which leads deeper into the menus than an even choice.</summary>
    private IEnumerator<Wait> TapControl(int times)
    {
        var controls = Bot.FindTappable();
        if (controls.Count == 0)
        {
            return Tap(RandomPoint(), times);
        }

        var control = new[] { controls[_rng.NextInt(controls.Count)], controls[_rng.NextInt(controls.Count)] }
            .MinBy(control => _tapCounts.GetOrCreateValue(control).Value)!;
        _controlCount += _tapCounts.GetOrCreateValue(control).Value++ == 0 ? 1 : 0;
        _screens.Add(Bot.Describe(control).Split('/')[0]);
        return Tap(Bot.FindTapPoint(control)!.Value, times);
    }

    private IEnumerator<Wait> Tap(Vector2 point, int times)
    {
        for (int i = 0; i < times && MayPress(point); i++)
        {
            Remember($"tap {Bot.Describe(Input.HitTest(point))}");
            yield return Wait.For(Bot.TapAt(point));
            yield return Wait.EndOfFrame;
        }

        yield return Wait.Frame;
    }

    private IEnumerator<Wait> Drag()
    {
        var from = RandomPoint();
        var to = RandomPoint();
        if (MayPress(from))
        {
            Remember($"drag {Bot.Describe(Input.HitTest(from))}");
            Host.Current.Press(from);
            for (int i = 1; i <= DragFrames; i++)
            {
                yield return Wait.Frame;
                Host.Current.Move(Vector2.Lerp(from, to, i / (float)DragFrames));
            }

            Host.Current.Release();
        }

        yield return Wait.Frame;
    }

    private IEnumerator<Wait> SkipTime()
    {
        var time = TimeSpan.FromHours(_rng.Range(0, 30));
        Remember($"skip {time.TotalHours:0.0} hours");
        return Bot.AdvanceClock(time);
    }

    private bool MayPress(Vector2 point) => Input.HitTest(point) is not LevelStarterButton start || start.IsTutorial || Time.Real - _lastRunTime > MenuSecondsPerRun;

    private Vector2 RandomPoint() => Screen.Size * new Vector2(_rng.NextFloat(), _rng.NextFloat());

    private void Remember(string action)
    {
        _lastActions.Enqueue($"{Time.Real:0.00} s: {action}");
        if (_lastActions.Count > RememberedActions)
        {
            _lastActions.Dequeue();
        }
    }

    private void CheckInvariants()
    {
        foreach (var (type, currency) in CurrencyManager.Instance.Currencies)
        {
            if (currency.GetCurrency() is var balance and not (>= 0 and < float.PositiveInfinity))
            {
                _errors.Add($"The {type} balance is {balance}.");
            }
        }

        if (_errors.Count > 0)
        {
            throw new InvalidOperationException(string.Join('\n', _errors.Distinct()));
        }
    }
}
