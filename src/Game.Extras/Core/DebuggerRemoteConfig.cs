using Game.Core;
using Game.Data;

namespace Game.Extras;

/// <summary>The record format for remotely enabled log categories. The game itself always enables all of them.</summary>
public sealed class DebuggerRemoteConfig : BaseRemoteSO<DebuggerRemoteData>;

public sealed class DebuggerRemoteData
{
    public List<LogCategoryType> EnabledLogTypes = [];
}
