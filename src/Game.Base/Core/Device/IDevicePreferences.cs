namespace Game.Core;

/// <summary>What the player chose in the settings dialog. The saved game keeps it.</summary>
public interface IDevicePreferences
{
    bool IsAudioOn { get; set; }

    bool IsHapticsOn { get; set; }
}
