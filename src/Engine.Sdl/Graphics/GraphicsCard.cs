using System.Collections.Concurrent;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>OpenGL, and what it may forget. Everything here belongs to the one thread that draws.</summary>
internal sealed class GraphicsCard(GL gl)
{
    private readonly ConcurrentQueue<GraphicsItem> lost = new();

    public GL Gl { get; } = gl;

    /// <summary>False if the processor has to draw: the game then runs, but without costly effects.</summary>
    public bool IsFast { get; } = !gl.GetStringS(StringName.Renderer).Contains("llvmpipe") && !gl.GetStringS(StringName.Renderer).Contains("softpipe");

    /// <summary>Delete this soon. Any thread may call it.</summary>
    public void Forget(GraphicsItem item) => lost.Enqueue(item);

    public void DeleteForgotten()
    {
        while (lost.TryDequeue(out var item))
        {
            item.Delete();
        }
    }
}
