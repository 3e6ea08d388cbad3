/*
 * Bakes the named models, or each .glb file in the folder if no names are given, several at a
 * time. Main shares out the names, and Bake takes one model from reading to its summary line.
 * Names should be distinct, since Bake deletes and writes a file called after the model.
 */
using System.Collections.Concurrent;
using Engine;

namespace LodBaker;

/// <summary>Writes the levels of detail of some models beside them. <c>art/build</c> runs this.</summary>
internal static class Program
{
    private static int Main(string[] args)
    {
        if (args is not [string folder, .. string[] names])
        {
            Console.Error.WriteLine("Usage: LodBaker MODEL_FOLDER [MODEL ...]");
            return 2;
        }

        names = names is [] ? [.. Directory.GetFiles(folder, "*.glb").Select(file => Path.GetFileNameWithoutExtension(file)!)] : names;
        // Hands out one name at a time, so that no model waits behind a slow one while another
        // thread is idle.
        var queue = Partitioner.Create(names, EnumerablePartitionerOptions.NoBuffering);
        Parallel.ForEach(queue, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, name => Bake(folder, name));
        return 0;
    }

    private static void Bake(string folder, string name)
    {
        string file = Path.Combine(folder, name);
        var model = ModelReader.Read(new(null!, name, file + ".glb"));
        var lods = model.Texture == null ? Baker.Bake(model) : []; // moved points would distort a texture
        // Happens even if there are no levels, so that an outdated file can't stay behind.
        File.Delete(file + ".lod");
        if (lods.Count > 0)
        {
            LodFile.Write(file + ".lod", lods);
        }

        var levels = lods.GroupBy(static lod => lod.Side).Select(static side =>
            $"  {side.Key.ToString().ToLowerInvariant()} {string.Join(' ', side.Select(static lod => $"{lod.PixelsPerUnit}:{lod.Mesh.Indices.Length / 3}"))}");
        Console.WriteLine($"{name}: {model.Indices.Length / 3} triangles{string.Concat(levels)}");
    }
}
