namespace Engine;

/// <summary>The visible instances of one model, drawn with one instanced draw call per pass.</summary>
/// <param name="instances">Shared by all batches, because a crowd moves from one detail level to the next: no batch has to grow for it.</param>
internal sealed class InstanceBatch(Model model, StructList<LinkedInstance> instances)
{
    private InstanceChain _opaque, _transparent;

    public bool IsBackdrop { get; set; }

    public ref ModelInstance Add(bool isTransparent)
    {
        ref var chain = ref isTransparent ? ref _transparent : ref _opaque;
        int index = instances.Count;
        ref var added = ref instances.Add();
        if (chain.Count++ == 0)
        {
            chain.First = index;
        }
        else
        {
            instances[chain.Last].Next = index;
        }

        chain.Last = index;
        return ref added.Instance;
    }

    public void Flush(Frame frame, DrawCommandKind kind)
    {
        ref var chain = ref kind == DrawCommandKind.TransparentModels ? ref _transparent : ref _opaque;
        if (chain.Count == 0)
        {
            return;
        }

        frame.Commands.Add() = new()
        {
            Kind = kind,
            Model = model,
            First = frame.Instances.Count,
            Count = chain.Count,
            IsBackdrop = IsBackdrop,
            ClipRect = Rect.Infinite,
        };
        int next = chain.First;
        foreach (ref var target in frame.Instances.Add(chain.Count))
        {
            target = instances[next].Instance;
            next = instances[next].Next;
        }

        chain = default;
    }

    private struct InstanceChain
    {
        public int First, Last, Count;
    }
}
