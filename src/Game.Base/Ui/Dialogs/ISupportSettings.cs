namespace Game.Ui;

/// <summary>The setting of the settings dialog, which is a field of the settings root itself.</summary>
public interface ISupportSettings
{
    bool IsSupportButtonActive { get; }
}
