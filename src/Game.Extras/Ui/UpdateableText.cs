using Game.Ui;

namespace Game.Extras;

/// <summary>A text that ignores updates while it is locked.</summary>
public sealed class UpdateableText(float size) : Kit.Text(size: size)
{
    public bool IsUpdateable { get; private set; } = true;

    public void ToggleUpdateableState(bool isUpdateable) => IsUpdateable = isUpdateable;

    public void UpdateText(string text) => Text = IsUpdateable ? text : Text;

    public void ForceUpdateText(string text) => Text = text;
}
