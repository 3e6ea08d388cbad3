using Game.App;
using Game.Saver;

GameProgram.Register();

// save FOLDER DOCUMENT    saves in a loop until killed
// kill FOLDER DOCUMENT N  runs "save" N times, kills each process at a random moment and checks the save
switch (args)
{
    case ["save", var folder, var document]:
        SavingGame.Run(folder, document);
        return 0;
    case ["kill", var folder, var document, var count]:
        string problem = KillTest.Run(folder, document, int.Parse(count), seed: Environment.TickCount);
        Console.WriteLine(problem == "" ? $"kills: {count}\nlost: 0" : problem);
        return problem == "" ? 0 : 1;
    default:
        Console.WriteLine("save FOLDER DOCUMENT | kill FOLDER DOCUMENT COUNT");
        return 2;
}
