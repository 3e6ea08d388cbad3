namespace Engine;

/// <summary>Who takes part in which step of the frame. What joins during a step takes part from the next frame on.</summary>
internal sealed class StepLists(Host host)
{
    private readonly SlotList<SceneItem> first = new(static item => ref item.FirstSlot);
    private readonly SlotList<SceneItem> fixedSteps = new(static item => ref item.FixedSlot);
    private readonly SlotList<SceneItem> updates = new(static item => ref item.UpdateSlot);
    private readonly SlotList<SceneItem> late = new(static item => ref item.LateSlot);

    public void Join(SceneItem item)
    {
        if ((item.Kinds & StepKinds.FirstFrame) != 0 && !item.HadFirstFrame)
        {
            first.Set(item, true); // the other steps wait for it
        }
        else
        {
            JoinSteps(item);
        }
    }

    public void Leave(SceneItem item)
    {
        first.Set(item, false);
        fixedSteps.Set(item, false);
        updates.Set(item, false);
        late.Set(item, false);
    }

    public void RunFixed() => fixedSteps.Run(host, static item => item.CallFixedUpdate());

    public void RunFirstFramesAndUpdates()
    {
        first.Run(host, static item => item.Host!.Steps.FinishFirstFrame(item));
        updates.Run(host, static item => item.CallUpdate());
    }

    public void RunLate() => late.Run(host, static item => item.CallLateUpdate());

    private void JoinSteps(SceneItem item)
    {
        fixedSteps.Set(item, (item.Kinds & StepKinds.Fixed) != 0);
        updates.Set(item, (item.Kinds & StepKinds.Update) != 0);
        late.Set(item, (item.Kinds & StepKinds.Late) != 0);
    }

    private void FinishFirstFrame(SceneItem item)
    {
        first.Set(item, false);
        item.HadFirstFrame = true;
        JoinSteps(item); // before the call: a fault ends only that
        item.CallFirstFrame();
    }
}
