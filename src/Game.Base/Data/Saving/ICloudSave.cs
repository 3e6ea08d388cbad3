namespace Game.Data;

/// <summary>The copy of the saved game that the publisher keeps.</summary>
public interface ICloudSave
{
    /// <summary>The copy downloaded at this start, or null if the service sent none.</summary>
    (int Version, string Document)? Downloaded { get; }

    /// <summary>Called once, when the game is loaded.</summary>
    /// <param name="isRestored">True if the downloaded copy replaced the local one.</param>
    void OnGameLoaded(bool isRestored);

    void Upload(int version, string document);
}
