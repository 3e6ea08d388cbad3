namespace Engine;

/// <summary>One frame, phase by phase.</summary>
public sealed partial class Host
{
    /// <summary>Game time that has had no fixed step yet, in seconds.</summary>
    private float _accumulator;

    /// <summary>Where the frame is between the last two fixed steps, from 0 to 1.</summary>
    private float _interpolation = 1;

    /// <summary>The updates that a frame adds while <see cref="Time.Scale"/> is above 1. A part of one is kept for the next frame.</summary>
    private float _updatesDue;

    private double _nextDrawing;

    /// <summary>Runs one frame. Game code relies on the order of the phases.</summary>
    public void Step(float seconds = FixedSeconds)
    {
        IsStepping = true;
        FrameNumber++;

        // Frame times on a 60 Hz display jitter: snap them so that each frame runs exactly one fixed step.
        bool isLockstep = MathF.Abs(seconds - FixedSeconds) < FixedSeconds / 10;
        Clock.Advance(isLockstep ? FixedSeconds : seconds);

        Log.Deliver();
        RunPostedWork();
        UpdateScene(isLockstep);
        _updatesDue = Clock.Scale > 1 ? _updatesDue + Clock.Scale - 1 : 0;
        while (_updatesDue >= 1 && Clock.Scale > 1)
        {
            _updatesDue--;
            FinishUpdate();
            FrameNumber++;
            Clock.Repeat();
            UpdateScene(isLockstep);
        }

        Ui.Layout();
        Draw();
        FinishUpdate();

        IsStepping = false;
        ThrowPendingException();
    }

    private void UpdateScene(bool isLockstep)
    {
        Ui.DispatchInput();
        RunFixedSteps(isLockstep && Clock.Scale >= 1);
        Contacts.RecordSweepOrigins();
        UpdateLists.RunFirstFramesAndUpdates();
        Tweens.Step(Clock.Delta);
        Coroutines.Step();
        Animations.Step();
        UpdateLists.RunLate();
    }

    private void FinishUpdate()
    {
        Coroutines.ResumeAt(WaitKind.EndOfFrame);
        Coroutines.ReportUnobservedErrors();
        DestroyPending();
    }

    private void RunPostedWork()
    {
        // Run only the work queued so far, so that work which posts more work cannot stall the frame.
        for (int count = _posted.Count; count > 0 && _posted.TryDequeue(out var work); count--)
        {
            try
            {
                work();
            }
            catch (Exception exception)
            {
                ReportError(exception);
            }
        }
    }

    private void RunFixedSteps(bool isLockstep)
    {
        if (isLockstep)
        {
            _accumulator = 0;
            _interpolation = 1;
            RunFixedStep();
            return;
        }

        _accumulator += Clock.Delta;
        while (_accumulator >= FixedSeconds)
        {
            _accumulator -= FixedSeconds;
            RunFixedStep();
        }

        _interpolation = _accumulator / FixedSeconds;
    }

    private void RunFixedStep()
    {
        IsInFixedStep = true;
        foreach (var obj in InterpolatedObjects)
        {
            obj.SavePreviousPosition();
        }

        UpdateLists.RunFixed();
        Contacts.Step();
        IsInFixedStep = false;
        Coroutines.ResumeAt(WaitKind.FixedStep);
    }

    private void Draw()
    {
        if (IsLoading && Clock.RealTime < _nextDrawing)
        {
            return; // frames are short then, and drawing each would hold up the loading
        }

        _nextDrawing = Clock.RealTime + FixedSeconds * 0.9;
        foreach (var obj in InterpolatedObjects)
        {
            obj.BeginInterpolation(_interpolation);
        }

        Renderer.Draw();
        foreach (var obj in InterpolatedObjects)
        {
            obj.EndInterpolation();
        }
    }

    private void DestroyPending()
    {
        for (int i = 0; i < _pendingDestroy.Count; i++)
        {
            _pendingDestroy[i].DestroyNow();
        }

        _pendingDestroy.Clear();
    }
}
