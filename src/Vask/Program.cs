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
    Console.Error.WriteLine(exception.Message);
    Console.Error.WriteLine(CommandLine.Help);
    return 2;
}

var session = new Session(options);
try
{
    return session.Run();
}
catch (Exception exception)
{
    string message = exception is UserFacingException ? exception.Message : exception.ToString();
    Log.File?.Write(message);
    Console.Error.WriteLine(message);
    if (session.IsInteractive)
    {
        MessageBox.ShowError("Vask", exception.Message.Replace(": ", ":\n"));
    }

    return 1;
}
finally
{
    Log.File?.Flush();
}
