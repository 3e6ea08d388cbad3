namespace Engine;

/// <summary>An OpenGL object that is deleted after its wrapper has been garbage collected.</summary>
internal abstract class GlResource(GlContext graphics)
{
    ~GlResource() => graphics.QueueDelete(this); // the finalizer thread has no OpenGL context

    /// <summary>Called once, on the render thread.</summary>
    public abstract void Delete();
}
