using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// Limits the number of frames in flight. Without vsync the driver would queue frames
/// until memory runs out.
/// </summary>
internal sealed class FrameThrottle(GL gl)
{
    private const ulong TimeoutNanoseconds = 1_000_000_000;

    private nint _lastFence, _olderFence;

    /// <summary>Waits for the fence from two frames ago, then inserts a new one.</summary>
    public void BeginFrame()
    {
        if (_olderFence != 0)
        {
            gl.ClientWaitSync(_olderFence, SyncObjectMask.Bit, TimeoutNanoseconds);
            gl.DeleteSync(_olderFence);
        }

        _olderFence = _lastFence;
        _lastFence = gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None);
    }
}
