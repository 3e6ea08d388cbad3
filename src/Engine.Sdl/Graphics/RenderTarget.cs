using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The framebuffer of a model stage, with a depth buffer and, on hardware, MSAA.</summary>
internal sealed unsafe class RenderTarget : GlResource
{
    private readonly GL _gl;
    private readonly uint _width, _height, _samples;
    private readonly uint _drawFramebuffer, _resolveFramebuffer, _colorBuffer, _depthBuffer;

    public RenderTarget(GlContext graphics, Texture texture, GlTexture glTexture)
        : base(graphics)
    {
        _gl = graphics.Gl;
        _width = (uint)texture.Width;
        _height = (uint)texture.Height;
        _samples = graphics.IsHardwareAccelerated ? 4u : 0u;
        glTexture.Bind();
        _gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, _width, _height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);

        _resolveFramebuffer = _gl.GenFramebuffer();
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _resolveFramebuffer);
        _gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, glTexture.Id, 0);
        _drawFramebuffer = _resolveFramebuffer;
        if (_samples > 0)
        {
            // A multisampled buffer can't be sampled as a 2D texture, so draw into a renderbuffer and resolve it.
            _drawFramebuffer = _gl.GenFramebuffer();
            _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _drawFramebuffer);
            _colorBuffer = AttachRenderbuffer(FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8);
        }

        _depthBuffer = AttachRenderbuffer(FramebufferAttachment.DepthAttachment, InternalFormat.DepthComponent24);
        if (_gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer) != GLEnum.FramebufferComplete)
        {
            throw new InvalidOperationException("The graphics driver cannot render to a texture: the framebuffer is incomplete.");
        }
    }

    public void Begin() => _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _drawFramebuffer);

    /// <summary>Resolves MSAA and binds the window's framebuffer again.</summary>
    public void End()
    {
        if (_drawFramebuffer != _resolveFramebuffer)
        {
            _gl.Disable(EnableCap.ScissorTest); // the scissor would clip the blit
            _gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, _resolveFramebuffer);
            _gl.BlitFramebuffer(0, 0, (int)_width, (int)_height, 0, 0, (int)_width, (int)_height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        }

        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    public override void Delete()
    {
        _gl.DeleteFramebuffer(_resolveFramebuffer);
        _gl.DeleteRenderbuffer(_depthBuffer);
        if (_drawFramebuffer != _resolveFramebuffer)
        {
            _gl.DeleteFramebuffer(_drawFramebuffer);
            _gl.DeleteRenderbuffer(_colorBuffer);
        }
    }

    private uint AttachRenderbuffer(FramebufferAttachment attachment, InternalFormat format)
    {
        uint renderbuffer = _gl.GenRenderbuffer();
        _gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, renderbuffer);
        _gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, _samples, format, _width, _height);
        _gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, attachment, RenderbufferTarget.Renderbuffer, renderbuffer);
        return renderbuffer;
    }
}
