using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// Limits the number of frames in flight. Without vsync the driver would queue frames
/// until memory runs out.
/// </summary>
internal sealed class FrameThrottle(GL gl)
{
    private const ulong TimeoutNanoseconds = 1_000_000_000;

    private nint _lastFence;

    /// <summary>Lets the driver work on the previous frame while this one is submitted, but on no older one.</summary>
    public void BeginFrame()
    {
        nint fence = gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None);
        if (_lastFence != 0)
        {
            gl.ClientWaitSync(_lastFence, SyncObjectMask.Bit, TimeoutNanoseconds);
            gl.DeleteSync(_lastFence);
        }

        _lastFence = fence;
    }
}
