namespace Engine;

/// <summary>Who takes part in which step of the frame. What joins during a step takes part from the next frame on.</summary>
internal sealed class StepLists(Host host)
{
    private readonly StepList first = new(host, StepKinds.FirstFrame);
    private readonly StepList fixedSteps = new(host, StepKinds.Fixed);
    private readonly StepList updates = new(host, StepKinds.Update);
    private readonly StepList late = new(host, StepKinds.Late);

    public void Join(SceneItem item)
    {
        if ((item.Kinds & StepKinds.FirstFrame) != 0 && !item.HadFirstFrame)
        {
            first.Add(item); // the other steps wait for it
            return;
        }

        JoinSteps(item);
    }

    public void Leave(SceneItem item)
    {
        first.Remove(item);
        fixedSteps.Remove(item);
        updates.Remove(item);
        late.Remove(item);
    }

    public void RunFixed() => fixedSteps.Run();

    public void RunFirstFramesAndUpdates()
    {
        first.Run();
        updates.Run();
    }

    public void RunLate() => late.Run();

    private void JoinSteps(SceneItem item)
    {
        if ((item.Kinds & StepKinds.Fixed) != 0)
        {
            fixedSteps.Add(item);
        }

        if ((item.Kinds & StepKinds.Update) != 0)
        {
            updates.Add(item);
        }

        if ((item.Kinds & StepKinds.Late) != 0)
        {
            late.Add(item);
        }
    }

    private void FinishFirstFrame(SceneItem item)
    {
        first.Remove(item);
        item.HadFirstFrame = true;
        JoinSteps(item); // before the call: a fault ends only that
        item.CallFirstFrame();
    }

    private sealed class StepList(Host host, StepKinds kind)
    {
        private SceneItem?[] items = new SceneItem?[64];
        private int count, gaps;

        public void Add(SceneItem item)
        {
            ref int slot = ref SlotOf(item);
            if (slot >= 0)
            {
                return;
            }

            if (count == items.Length)
            {
                Array.Resize(ref items, count * 2);
            }

            slot = count;
            items[count++] = item;
        }

        public void Remove(SceneItem item)
        {
            ref int slot = ref SlotOf(item);
            if (slot >= 0)
            {
                items[slot] = null;
                slot = -1;
                gaps++;
            }
        }

        public void Run()
        {
            CloseGaps();
            int end = count;
            int next = 0;
            while (next < end)
            {
                try
                {
                    while (next < end)
                    {
                        if (items[next++] is { } item)
                        {
                            Call(item);
                        }
                    }
                }
                catch (Exception fault)
                {
                    host.Report(fault); // it ends only this step of this thing
                }
            }
        }

        private void Call(SceneItem item)
        {
            switch (kind)
            {
                case StepKinds.Update:
                    item.CallUpdate();
                    break;
                case StepKinds.Fixed:
                    item.CallFixedUpdate();
                    break;
                case StepKinds.Late:
                    item.CallLateUpdate();
                    break;
                default:
                    host.Steps.FinishFirstFrame(item);
                    break;
            }
        }

        private void CloseGaps()
        {
            if (gaps == 0)
            {
                return;
            }

            int kept = 0;
            for (int i = 0; i < count; i++)
            {
                if (items[i] is { } item)
                {
                    SlotOf(item) = kept;
                    items[kept++] = item;
                }
            }

            Array.Clear(items, kept, count - kept);
            (count, gaps) = (kept, 0);
        }

        private ref int SlotOf(SceneItem item)
        {
            switch (kind)
            {
                case StepKinds.Update:
                    return ref item.UpdateSlot;
                case StepKinds.Fixed:
                    return ref item.FixedSlot;
                case StepKinds.Late:
                    return ref item.LateSlot;
                default:
                    return ref item.FirstSlot;
            }
        }
    }
}
