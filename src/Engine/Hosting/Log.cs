namespace Engine;

/// <summary>Lines for developers. They go to the console unless somebody on the same thread takes them.</summary>
public static class Log
{
    [field: ThreadStatic]
    public static Action<string>? Written { get; set; }

    public static void Write(string line)
    {
        if (Written is { } written)
        {
            written(line);
        }
        else
        {
            Console.WriteLine(line);
        }
    }
}
