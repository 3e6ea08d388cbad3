using System.Diagnostics;

namespace Vask;

/// <summary>Starts this program again and waits for it.</summary>
internal static class ChildProcess
{
    /// <param name="readLine">Receives each line of the child's output at once.</param>
    public static void Run(string[] arguments, bool isHeadless, Action<string> readLine)
    {
        // Started as "dotnet Vask.dll", the process is the runtime's host and needs the assembly's path.
        string program = Environment.ProcessPath!;
        string[] assembly = Path.GetFileNameWithoutExtension(program) == "dotnet" ? [Environment.GetCommandLineArgs()[0]] : [];
        string[] headless = isHeadless ? ["--headless"] : [];
        using var child = Process.Start(new ProcessStartInfo(program, [.. assembly, .. arguments, .. headless]) { RedirectStandardOutput = true })!;
        while (child.StandardOutput.ReadLine() is { } line)
        {
            readLine(line);
        }

        child.WaitForExit();
        if (child.ExitCode != 0)
        {
            throw new InvalidOperationException($"'{string.Join(' ', arguments)}' failed with exit code {child.ExitCode}.");
        }
    }
}
