using System.Diagnostics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Collects OpenGL debug errors, each with the stack trace of the failing call.</summary>
internal sealed unsafe class GlErrorCollector
{
    private readonly List<string> _messages = [];
    private readonly DebugProc _callback; // stored so that the delegate is not collected while OpenGL holds it

    public GlErrorCollector(GL gl)
    {
        _callback = OnDebugMessage;
        gl.Enable(EnableCap.DebugOutput);
        gl.Enable(EnableCap.DebugOutputSynchronous);
        gl.DebugMessageCallback(_callback, null);
    }

    /// <summary>Errors are thrown here, not in the callback, because an exception must not unwind through the driver.</summary>
    public void ThrowIfAny()
    {
        if (_messages.Count > 0)
        {
            string all = string.Join(Environment.NewLine, _messages);
            _messages.Clear();
            throw new InvalidOperationException("OpenGL: " + all);
        }
    }

    private void OnDebugMessage(GLEnum source, GLEnum type, int id, GLEnum severity, int length, nint message, nint user)
    {
        if (type == GLEnum.DebugTypeError)
        {
            _messages.Add(Marshal.PtrToStringUTF8(message, length) + Environment.NewLine + new StackTrace(2, true));
        }
    }
}
