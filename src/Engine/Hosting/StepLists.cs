namespace Engine;

/// <summary>The items registered for each update phase. An item registered during a phase is first called in the next frame.</summary>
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
            first.Set(item, true); // the other phases start after OnFirstFrame
        }
        else
        {
            RegisterUpdates(item);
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

    private void RegisterUpdates(SceneItem item)
    {
        fixedSteps.Set(item, (item.Kinds & StepKinds.Fixed) != 0);
        updates.Set(item, (item.Kinds & StepKinds.Update) != 0);
        late.Set(item, (item.Kinds & StepKinds.Late) != 0);
    }

    private void FinishFirstFrame(SceneItem item)
    {
        first.Set(item, false);
        item.HadFirstFrame = true;
        RegisterUpdates(item); // register first, so that the item still updates if OnFirstFrame throws
        item.CallFirstFrame();
    }
}
