using System.Globalization;
using Engine;
using Game.App;
using Vask;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args.Contains("--help"))
{
    Console.WriteLine(CommandLine.Help);
    return 0;
}

GameProgram.Register();
CommandLine options;
try
{
    options = CommandLine.Parse(args);
}
catch (FormatException exception)
{
    return CommandLine.ReportError($"{exception.Message}\n{CommandLine.Help}");
}

try
{
    return new Session(options).Run();
}
catch (Exception exception)
{
    string message = exception is UserFacingException ? exception.Message : exception.ToString();
    Log.File?.Write(message);
    Console.Error.WriteLine(message);
    if (options.IsInteractive)
    {
        MessageBox.ShowError("Vask", exception.Message.Replace(": ", ":\n"));
    }

    return 1;
}
finally
{
    Log.File?.Flush();
}
