namespace AtlasPacker;

/// <summary>Packs a folder of icons into <c>ui.png</c> and <c>ui.json</c>. The build runs this whenever an icon changes.</summary>
internal static class Program
{
    private static int Main(string[] args)
    {
        if (args is not [string iconFolder, string outputFolder])
        {
            Console.Error.WriteLine("Usage: AtlasPacker ICON_FOLDER OUTPUT_FOLDER");
            return 2;
        }

        try
        {
            AtlasWriter.Write(IconReader.ReadFolder(iconFolder), outputFolder);
            return 0;
        }
        catch (IconException error)
        {
            // MSBuild shows a line in this format as a build error of that file.
            Console.Error.WriteLine($"{error.File} : error ATLAS1: {error.Message}");
            return 1;
        }
    }
}
