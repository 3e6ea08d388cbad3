using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// Limits the number of frames in flight. Without vsync the driver would queue frames
/// until memory runs out.
/// </summary>
internal sealed class FramesAhead(GL gl)
{
    private const ulong TimeoutNanoseconds = 1_000_000_000;

    private nint lastFence, olderFence;

    /// <summary>Waits for the fence from two frames ago, then inserts a new one.</summary>
    public void Add()
    {
        if (olderFence != 0)
        {
            gl.ClientWaitSync(olderFence, SyncObjectMask.Bit, TimeoutNanoseconds);
            gl.DeleteSync(olderFence);
        }

        olderFence = lastFence;
        lastFence = gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None);
    }
}
