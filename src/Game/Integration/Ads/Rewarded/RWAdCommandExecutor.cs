using Engine;

namespace Game;

/// <summary>Gives what a placement promises. It shows no video and counts nothing.</summary>
public sealed class RWAdCommandExecutor
{
    public List<RwCommandResponse> Execute(RWAdSource adSource, Element? sourceRect) => ExecuteCommands(adSource.RWCommands, sourceRect);

    /// <summary>In the order of the list. Settings that have nothing to give now are left out.</summary>
    public List<RwCommandResponse> ExecuteCommands(List<RwAdCommandConfig> commands, Element? sourceRect)
    {
        var responses = new List<RwCommandResponse>();
        foreach (var config in commands)
        {
            if (config.GetCommand(sourceRect) is { } command)
            {
                responses.Add(command.Execute());
            }
        }

        return responses;
    }
}
