using Engine;

namespace Game;

/// <summary>Who can touch whom on the road.</summary>
public static class Layers
{
    /// <summary>Shots of the player's side. They meet road objects and enemies, never the own crowd.</summary>
    public static readonly Layer Bullet = Layer.Named("Bullet");

    /// <summary>Shots of enemies. They meet the crowd's bodies only.</summary>
    public static readonly Layer EnemyBullet = Layer.Named("EnemyBullet");

    /// <summary>The sphere around the player's crowd.</summary>
    public static readonly Layer Player = Layer.Named("Player");

    /// <summary>The bodies of the crowd.</summary>
    public static readonly Layer Crowd = Layer.Named("Crowd");

    /// <summary>What bullets hit and the player's sphere touches.</summary>
    public static readonly Layer Hittable = Layer.Named("Hittable");

    /// <summary>What only the player's sphere touches: triggers, pickups, starters of sections.</summary>
    public static readonly Layer Touchable = Layer.Named("Touchable");

    /// <summary>What kills each warrior that touches it, and can be shot too: hexagons and saw blades.</summary>
    public static readonly Layer Deadly = Layer.Named("Deadly");

    public static void Setup()
    {
        Contacts.Let(Bullet, Hittable | Deadly);
        Contacts.Let(EnemyBullet, Crowd);
        Contacts.Let(Player, Hittable | Touchable | Deadly);
        Contacts.Let(Crowd, Deadly);
    }
}
