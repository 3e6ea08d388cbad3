namespace Engine;

/// <summary>The figures of one model that a camera sees. However many there are, they cost one command.</summary>
internal sealed class Crowd(Model model)
{
    public readonly Batch<Figure> Solid = new(), Glass = new();

    /// <summary>Some are partly filled.</summary>
    public bool HasFill { get; set; }

    public void Flush(Frame frame, Batch<Figure> figures, DrawStep step)
    {
        if (figures.Count == 0)
        {
            return;
        }

        frame.Commands.Add() = new()
        {
            Step = step,
            Model = model,
            First = frame.Figures.Count,
            Count = figures.Count,
            HasFill = HasFill,
            Clip = Area.Everything,
        };
        figures.Items.CopyTo(frame.Figures.Add(figures.Count));
        figures.Clear();
        HasFill &= Glass.Count > 0;
    }
}
