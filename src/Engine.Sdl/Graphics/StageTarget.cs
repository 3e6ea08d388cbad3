/*
 * Lets models be drawn into a picture's texture. The constructor gives the texture storage and
 * wraps it in the resolve framebuffer; a fast card also gets a multisampled framebuffer to draw
 * into. Draw between Begin and End, which resolves the samples into the texture if there are two
 * framebuffers. The texture itself is not deleted here.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The framebuffer of a model stage, with a depth buffer and, on hardware, MSAA.</summary>
internal sealed unsafe class StageTarget : GraphicsItem
{
    private readonly GL gl;
    /// <summary>
    /// The sample count is 4 if the card is fast, otherwise 0, and is used for both colour and
    /// depth, since a framebuffer with mixed counts is incomplete.
    /// </summary>
    private readonly uint width, height, samples;
    private readonly uint drawFramebuffer, resolveFramebuffer, colorBuffer, depthBuffer;

    public StageTarget(GraphicsCard graphics, Picture texture, GlTexture glTexture)
        : base(graphics)
    {
        gl = graphics.Gl;
        (width, height, samples) = ((uint)texture.Width, (uint)texture.Height, graphics.IsFast ? 4u : 0u);
        glTexture.Bind();
        // Null reserves storage without filling it; the framebuffer needs a texture image of
        // nonzero size to be complete.
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, width, height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);

        resolveFramebuffer = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, resolveFramebuffer);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, glTexture.Id, 0);
        // Equal names mean no MSAA; End and Delete rely on this comparison.
        drawFramebuffer = resolveFramebuffer;
        if (samples > 0)
        {
            // A multisampled buffer can't be sampled as a 2D texture, so draw into a renderbuffer and resolve it.
            drawFramebuffer = gl.GenFramebuffer();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, drawFramebuffer);
            colorBuffer = AttachRenderbuffer(FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8);
        }

        // Attaches to the framebuffer bound last, which is the one that is drawn into in both
        // cases.
        depthBuffer = AttachRenderbuffer(FramebufferAttachment.DepthAttachment, InternalFormat.DepthComponent24);
        if (gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer) != GLEnum.FramebufferComplete)
        {
            throw new InvalidOperationException("The graphics driver cannot render to a texture: the framebuffer is incomplete.");
        }
    }

    public void Begin() => gl.BindFramebuffer(FramebufferTarget.Framebuffer, drawFramebuffer);

    /// <summary>Resolves MSAA and binds the window's framebuffer again.</summary>
    public void End()
    {
        if (drawFramebuffer != resolveFramebuffer)
        {
            gl.Disable(EnableCap.ScissorTest); // the scissor would clip the blit
            // Rebinds only the draw side. The blit reads from the framebuffer that Begin bound, so
            // that binding must last until End.
            gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, resolveFramebuffer);
            // Resolving requires rectangles of equal size, and copies colour only.
            gl.BlitFramebuffer(0, 0, (int)width, (int)height, 0, 0, (int)width, (int)height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        }

        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    public override void Delete()
    {
        gl.DeleteFramebuffer(resolveFramebuffer);
        gl.DeleteRenderbuffer(depthBuffer);
        // Without MSAA the two names are the same framebuffer, already deleted above, and there is
        // no colour buffer.
        if (drawFramebuffer != resolveFramebuffer)
        {
            gl.DeleteFramebuffer(drawFramebuffer);
            gl.DeleteRenderbuffer(colorBuffer);
        }
    }

    /// <summary>
    /// Uses the size and samples fields, so the constructor must set them first. Zero samples give
    /// ordinary single-sampled storage.
    /// </summary>
    private uint AttachRenderbuffer(FramebufferAttachment attachment, InternalFormat format)
    {
        uint renderbuffer = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, renderbuffer);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, samples, format, width, height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, attachment, RenderbufferTarget.Renderbuffer, renderbuffer);
        return renderbuffer;
    }
}
