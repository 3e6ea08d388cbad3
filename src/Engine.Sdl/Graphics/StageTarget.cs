using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Lets a stage draw into its picture, with depth and, where that is cheap, smooth edges.</summary>
internal sealed unsafe class StageTarget : GraphicsItem
{
    private readonly GL gl;
    private readonly uint width, height, samples;
    private readonly uint drawn, finished, colors, depths;

    public StageTarget(GraphicsCard card, Picture picture, Texture texture)
        : base(card)
    {
        gl = card.Gl;
        (width, height, samples) = ((uint)picture.Width, (uint)picture.Height, card.IsFast ? 4u : 0u);
        texture.Bind();
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, width, height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);

        finished = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, finished);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, texture.Id, 0);
        drawn = finished;
        if (samples > 0)
        {
            // Shaders can't read samples, so they are drawn elsewhere and copied.
            drawn = gl.GenFramebuffer();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, drawn);
            colors = AddStorage(FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8);
        }

        depths = AddStorage(FramebufferAttachment.DepthAttachment, InternalFormat.DepthComponent24);
        if (gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer) != GLEnum.FramebufferComplete)
        {
            throw new InvalidOperationException("This graphics driver can't draw into a picture.");
        }
    }

    public void Begin() => gl.BindFramebuffer(FramebufferTarget.Framebuffer, drawn);

    /// <summary>Finish the picture and draw into the window again.</summary>
    public void End()
    {
        if (drawn != finished)
        {
            gl.Disable(EnableCap.ScissorTest); // it would cut the copy
            gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, finished);
            gl.BlitFramebuffer(0, 0, (int)width, (int)height, 0, 0, (int)width, (int)height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        }

        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    public override void Delete()
    {
        gl.DeleteFramebuffer(finished);
        gl.DeleteRenderbuffer(depths);
        if (drawn != finished)
        {
            gl.DeleteFramebuffer(drawn);
            gl.DeleteRenderbuffer(colors);
        }
    }

    private uint AddStorage(FramebufferAttachment attachment, InternalFormat format)
    {
        uint storage = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, storage);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, samples, format, width, height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, attachment, RenderbufferTarget.Renderbuffer, storage);
        return storage;
    }
}
