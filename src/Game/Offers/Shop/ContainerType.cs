namespace Game.Offers;

/// <summary>The sections of the shop.</summary>
public enum ContainerType
{
    Diamond = 0,
    Energy = 1,
    Chest = 2,
}
