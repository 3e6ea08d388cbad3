namespace Engine;

/// <summary>The visible instances of one model, drawn with one instanced draw call per pass.</summary>
internal sealed class Crowd(Model model)
{
    public readonly Batch<Figure> Solid = new(), Glass = new();

    /// <summary>True if any instance is partly filled.</summary>
    public bool HasFill { get; set; }

    public void Flush(Frame frame, Batch<Figure> instances, DrawStep kind)
    {
        if (instances.Count == 0)
        {
            return;
        }

        frame.Commands.Add() = new()
        {
            Step = kind,
            Model = model,
            First = frame.Figures.Count,
            Count = instances.Count,
            HasFill = HasFill,
            Clip = Area.Everything,
        };
        instances.Items.CopyTo(frame.Figures.Add(instances.Count));
        instances.Clear();
        HasFill &= Glass.Count > 0;
    }
}
