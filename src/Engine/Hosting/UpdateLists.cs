namespace Engine;

/// <summary>The items registered for each update phase. An item registered during a phase is first called in the next frame.</summary>
internal sealed class UpdateLists(Host host)
{
    private readonly SlotList<SceneItem> _first = new(static item => ref item.FirstSlot);
    private readonly SlotList<SceneItem> _fixedSteps = new(static item => ref item.FixedSlot);
    private readonly SlotList<SceneItem> _updates = new(static item => ref item.UpdateSlot);
    private readonly SlotList<SceneItem> _late = new(static item => ref item.LateSlot);

    public void Register(SceneItem item)
    {
        if ((item.Callbacks & CallbackFlags.FirstFrame) != 0 && !item.HadFirstFrame)
        {
            _first.Set(item, true); // the other phases start after OnFirstFrame
        }
        else
        {
            RegisterUpdates(item);
        }
    }

    public void Unregister(SceneItem item)
    {
        _first.Set(item, false);
        _fixedSteps.Set(item, false);
        _updates.Set(item, false);
        _late.Set(item, false);
    }

    public void RunFixed() => _fixedSteps.ForEach(host, static item => item.CallFixedUpdate());

    public void RunFirstFramesAndUpdates()
    {
        _first.ForEach(host, static item => item.Host!.UpdateLists.FinishFirstFrame(item));
        _updates.ForEach(host, static item => item.CallUpdate());
    }

    public void RunLate() => _late.ForEach(host, static item => item.CallLateUpdate());

    private void RegisterUpdates(SceneItem item)
    {
        _fixedSteps.Set(item, (item.Callbacks & CallbackFlags.Fixed) != 0);
        _updates.Set(item, (item.Callbacks & CallbackFlags.Update) != 0);
        _late.Set(item, (item.Callbacks & CallbackFlags.Late) != 0);
    }

    private void FinishFirstFrame(SceneItem item)
    {
        _first.Set(item, false);
        item.HadFirstFrame = true;
        RegisterUpdates(item); // register first, so that the item still updates if OnFirstFrame throws
        item.CallFirstFrame();
    }
}
