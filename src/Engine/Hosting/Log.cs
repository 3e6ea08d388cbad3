namespace Engine;

/// <summary>The developer log. Lines go to the console unless the calling thread has set a sink.</summary>
public static class Log
{
    [field: ThreadStatic]
    public static Action<string>? Sink { get; set; }

    public static void Write(string line)
    {
        if (Sink is { } written)
        {
            written(line);
        }
        else
        {
            Console.WriteLine(line);
        }
    }
}
