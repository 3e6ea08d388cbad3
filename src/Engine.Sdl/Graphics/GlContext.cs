using System.Collections.Concurrent;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The OpenGL API and its queue of deferred deletions. For the render thread only, unless noted.</summary>
internal sealed class GlContext(GL gl)
{
    private readonly ConcurrentQueue<GlResource> _pendingDeletes = new();

    public GL Gl { get; } = gl;

    /// <summary>False under software rendering, where costly features such as MSAA are turned off.</summary>
    public bool IsHardwareAccelerated { get; } = !gl.GetStringS(StringName.Renderer).Contains("llvmpipe") && !gl.GetStringS(StringName.Renderer).Contains("softpipe");

    /// <summary>Queues a resource for deletion on the render thread. Thread-safe.</summary>
    public void QueueDelete(GlResource resource) => _pendingDeletes.Enqueue(resource);

    public void DeleteQueued()
    {
        while (_pendingDeletes.TryDequeue(out var resource))
        {
            resource.Delete();
        }
    }
}
