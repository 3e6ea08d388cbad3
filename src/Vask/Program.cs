using System.Globalization;
using Engine;
using Vask;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args.Contains("--help"))
{
    Console.WriteLine(CommandLine.Help);
    return 0;
}

CommandLine options;
try
{
    options = CommandLine.Parse(args);
}
catch (FormatException exception)
{
    Console.Error.WriteLine(exception.Message);
    Console.Error.WriteLine(CommandLine.Help);
    return 2;
}

try
{
    return new Session(options).Run();
}
catch (Exception exception)
{
    Console.Error.WriteLine(exception);
    return 1;
}
