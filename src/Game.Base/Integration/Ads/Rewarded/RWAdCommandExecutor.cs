using Engine;

namespace Game.Integration;

/// <summary>Runs a placement's reward commands, without showing a video or updating the daily counters.</summary>
public sealed class RWAdCommandExecutor
{
    public List<RwCommandResponse> Execute(RWAdSource adSource, Element? sourceRect) => ExecuteCommands(adSource.RWCommands, sourceRect);

    /// <summary>Runs the commands in list order, skipping configs that have nothing to grant.</summary>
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
