using Game.Data;

namespace Game.Ui;

/// <summary>Registers a <see cref="Popup"/> class for a popup type. The class needs a public parameterless constructor.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class PopupAttribute(PopupType popupType) : Attribute
{
    public PopupType PopupType { get; } = popupType;
}
