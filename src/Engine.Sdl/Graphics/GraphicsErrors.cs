using System.Diagnostics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Collects OpenGL's errors, which are otherwise silent, with the place of the wrong call.</summary>
internal sealed unsafe class GraphicsErrors
{
    private readonly List<string> messages = [];
    private readonly DebugProc listener; // a field, so that it lives as long as OpenGL may call it

    public GraphicsErrors(GL gl)
    {
        listener = Listen;
        gl.Enable(EnableCap.DebugOutput);
        gl.Enable(EnableCap.DebugOutputSynchronous);
        gl.DebugMessageCallback(listener, null);
    }

    /// <summary>Throw here and not in the listener: an exception must not pass through the driver.</summary>
    public void ThrowIfAny()
    {
        if (messages.Count > 0)
        {
            string all = string.Join(Environment.NewLine, messages);
            messages.Clear();
            throw new InvalidOperationException("OpenGL: " + all);
        }
    }

    private void Listen(GLEnum source, GLEnum type, int id, GLEnum severity, int length, nint message, nint user)
    {
        if (type == GLEnum.DebugTypeError)
        {
            messages.Add(Marshal.PtrToStringUTF8(message, length) + Environment.NewLine + new StackTrace(2, true));
        }
    }
}
