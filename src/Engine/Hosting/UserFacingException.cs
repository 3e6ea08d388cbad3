namespace Engine;

/// <summary>A failure of the player's machine rather than of the program. The message tells the player what to do.</summary>
public sealed class UserFacingException(string message, Exception? cause = null) : Exception(message, cause);
