/*
 * Lets models be drawn into a texture. The constructor gives the texture storage, wraps it in the
 * resolve framebuffer and, with MSAA, adds a second framebuffer of multisampled renderbuffers to
 * draw into. If the driver refuses that one, it falls back to drawing straight into the texture.
 * Draw between Begin and End; End copies the samples into the texture where needed. The texture
 * belongs to the caller and is not deleted here.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The framebuffer of a model stage, with a depth buffer and, if the driver can, MSAA.</summary>
internal sealed unsafe class RenderTarget : GlResource
{
    private const uint Samples = 4;

    private readonly GL _gl;
    private readonly uint _width, _height;
    /// <summary>
    /// Without MSAA both framebuffer fields hold the same name. End and Delete compare them instead
    /// of reading HasMultisampling, which another target may turn off later.
    /// </summary>
    private readonly uint _drawFramebuffer, _resolveFramebuffer, _colorBuffer, _depthBuffer;

    public RenderTarget(GlContext graphics, Texture texture, GlTexture glTexture)
        : base(graphics)
    {
        _gl = graphics.Gl;
        _width = (uint)texture.Width;
        _height = (uint)texture.Height;
        glTexture.Bind();
        _gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, _width, _height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);

        _resolveFramebuffer = _gl.GenFramebuffer();
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _resolveFramebuffer);
        _gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, glTexture.Id, 0);
        _drawFramebuffer = _resolveFramebuffer;
        if (graphics.HasMultisampling)
        {
            // A multisampled buffer can't be sampled as a 2D texture, so draw into a renderbuffer and resolve it.
            _drawFramebuffer = _gl.GenFramebuffer();
            _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _drawFramebuffer);
            _colorBuffer = AttachRenderbuffer(FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8, Samples);
            _depthBuffer = AttachRenderbuffer(FramebufferAttachment.DepthAttachment, InternalFormat.DepthComponent24, Samples);
            if (!IsComplete)
            {
                graphics.HasMultisampling = false;
                // Deleting the bound framebuffer resets the binding to 0, so the resolve
                // framebuffer has to be bound again below before depth is attached.
                DeleteDrawBuffers();
                // Delete would otherwise pass on the old name, which OpenGL may have given to
                // another renderbuffer by then.
                _colorBuffer = 0;
                _drawFramebuffer = _resolveFramebuffer;
                _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _resolveFramebuffer);
            }
        }

        // Not an else: the block above may just have cleared the flag. Zero samples match the
        // single-sampled texture; mixed counts would make the framebuffer incomplete.
        if (!graphics.HasMultisampling)
        {
            _depthBuffer = AttachRenderbuffer(FramebufferAttachment.DepthAttachment, InternalFormat.DepthComponent24, 0);
        }

        if (!IsComplete)
        {
            throw new InvalidOperationException("The graphics driver cannot render to a texture: the framebuffer is incomplete.");
        }
    }

    /// <summary>
    /// Checks whichever framebuffer is bound at the moment.
    /// </summary>
    private bool IsComplete => _gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer) == GLEnum.FramebufferComplete;

    public void Begin() => _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _drawFramebuffer);

    /// <summary>Resolves MSAA and binds the window's framebuffer again.</summary>
    public void End()
    {
        if (_drawFramebuffer != _resolveFramebuffer)
        {
            _gl.Disable(EnableCap.ScissorTest); // the scissor would clip the blit
            // Only the draw side changes. The read side is still the one bound by Begin, so
            // nothing may bind another framebuffer in between.
            _gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, _resolveFramebuffer);
            // Resolving requires rectangles of equal size. Only colour is copied; depth stays
            // behind.
            _gl.BlitFramebuffer(0, 0, (int)_width, (int)_height, 0, 0, (int)_width, (int)_height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        }

        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    public override void Delete()
    {
        DeleteDrawBuffers();
        // Without MSAA, DeleteDrawBuffers has already deleted this framebuffer under its other
        // name.
        if (_drawFramebuffer != _resolveFramebuffer)
        {
            _gl.DeleteFramebuffer(_resolveFramebuffer);
        }
    }

    private void DeleteDrawBuffers()
    {
        _gl.DeleteFramebuffer(_drawFramebuffer);
        _gl.DeleteRenderbuffer(_colorBuffer); // 0, which is ignored, without MSAA
        _gl.DeleteRenderbuffer(_depthBuffer);
    }

    /// <summary>
    /// Creates storage of the target's size and attaches it to the bound framebuffer, so bind that
    /// first.
    /// </summary>
    private uint AttachRenderbuffer(FramebufferAttachment attachment, InternalFormat format, uint samples)
    {
        uint renderbuffer = _gl.GenRenderbuffer();
        _gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, renderbuffer);
        _gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, samples, format, _width, _height);
        _gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, attachment, RenderbufferTarget.Renderbuffer, renderbuffer);
        return renderbuffer;
    }
}
