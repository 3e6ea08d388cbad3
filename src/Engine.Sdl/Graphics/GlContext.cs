using System.Collections.Concurrent;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The OpenGL API and its queue of deferred deletions. For the render thread only, unless noted.</summary>
internal sealed class GlContext
{
    private readonly ConcurrentQueue<GlResource> _pendingDeletes = new();

    public GlContext(GL gl)
    {
        Gl = gl;
        string renderer = gl.GetStringS(StringName.Renderer);
        IsHardwareAccelerated = !renderer.Contains("llvmpipe") && !renderer.Contains("softpipe");
    }

    public GL Gl { get; }

    /// <summary>False if the driver itself draws on the processor.</summary>
    public bool IsHardwareAccelerated { get; }

    /// <summary>True while models are drawn with MSAA. The first <see cref="RenderTarget"/> that the driver refuses turns it off.</summary>
    public bool HasMultisampling { get; set; } = true;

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
