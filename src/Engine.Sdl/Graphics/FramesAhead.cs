using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// Keeps the game from running ahead of the drawing. Where no display sets the pace, the driver would
/// collect frame after frame, and all memory with them.
/// </summary>
internal sealed class FramesAhead(GL gl)
{
    private const ulong Patience = 1_000_000_000;

    private nint last, beforeLast;

    /// <summary>A frame has been handed over. Waits until the one before the last is drawn.</summary>
    public void Add()
    {
        if (beforeLast != 0)
        {
            gl.ClientWaitSync(beforeLast, SyncObjectMask.Bit, Patience);
            gl.DeleteSync(beforeLast);
        }

        beforeLast = last;
        last = gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None);
    }
}
