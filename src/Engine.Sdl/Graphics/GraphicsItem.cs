namespace Engine;

/// <summary>An OpenGL object that is deleted after its wrapper has been garbage collected.</summary>
internal abstract class GraphicsItem(GraphicsCard graphics)
{
    ~GraphicsItem() => graphics.Forget(this); // the finalizer thread has no OpenGL context

    /// <summary>Called once, on the render thread.</summary>
    public abstract void Delete();
}
