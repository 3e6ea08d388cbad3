namespace Engine;

/// <summary>The visible instances of one model, drawn with one instanced draw call per pass.</summary>
internal sealed class InstanceBatch(Model model)
{
    public readonly StructList<ModelInstance> Opaque = new();
    public readonly StructList<ModelInstance> Transparent = new();

    /// <summary>True if any instance is partly filled.</summary>
    public bool HasFill { get; set; }

    public bool IsBackdrop { get; set; }

    public void Flush(Frame frame, StructList<ModelInstance> instances, DrawCommandKind kind)
    {
        if (instances.Count == 0)
        {
            return;
        }

        frame.Commands.Add() = new()
        {
            Kind = kind,
            Model = model,
            First = frame.Instances.Count,
            Count = instances.Count,
            HasFill = HasFill,
            IsBackdrop = IsBackdrop,
            ClipRect = Rect.Infinite,
        };
        instances.Items.CopyTo(frame.Instances.Add(instances.Count));
        instances.Clear();
        HasFill &= Transparent.Count > 0;
    }
}
