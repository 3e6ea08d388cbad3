using System.Globalization;
using Engine;
using Game;
using Vask;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args.Contains("--help"))
{
    Console.WriteLine(CommandLine.Help);
    return 0;
}

CommandLine line;
try
{
    line = CommandLine.Read(args);
}
catch (FormatException problem)
{
    Console.Error.WriteLine(problem.Message);
    Console.Error.WriteLine(CommandLine.Help);
    return 2;
}

try
{
    return new Session(line).Run();
}
catch (Exception problem)
{
    Console.Error.WriteLine(problem);
    return 1;
}
