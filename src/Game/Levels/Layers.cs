using Engine;

namespace Game.Levels;

/// <summary>The collision layers and their collision matrix.</summary>
public static class Layers
{
    /// <summary>Player bullets. Collide with road objects and enemies, never with the crowd.</summary>
    public static readonly Layer Bullet = Layer.Named("Bullet");

    /// <summary>Collides only with crowd members.</summary>
    public static readonly Layer EnemyBullet = Layer.Named("EnemyBullet");

    /// <summary>The sphere collider around the whole crowd.</summary>
    public static readonly Layer Player = Layer.Named("Player");

    /// <summary>The colliders of individual crowd members.</summary>
    public static readonly Layer Crowd = Layer.Named("Crowd");

    /// <summary>Objects that collide with player bullets and the player's sphere.</summary>
    public static readonly Layer Hittable = Layer.Named("Hittable");

    /// <summary>Objects that collide only with the player's sphere: triggers, pickups and section starters.</summary>
    public static readonly Layer Trigger = Layer.Named("Trigger");

    /// <summary>Like <see cref="Hittable"/>, but also collides with individual warriors: hexagons and saw blades.</summary>
    public static readonly Layer Hazard = Layer.Named("Hazard");

    /// <summary>Like <see cref="Hazard"/>, but no pet or skill aims at it: whoever wants what it holds must steer in front of it.</summary>
    public static readonly Layer Barrel = Layer.Named("Barrel");

    /// <summary>Dungeon traps: collide with bullets and with every warrior, enemies included.</summary>
    public static readonly Layer Trap = Layer.Named("Trap");

    public static void Setup()
    {
        Contacts.EnableCollisions(Bullet, Hittable | Hazard | Barrel);
        Contacts.EnableCollisions(EnemyBullet, Crowd);
        Contacts.EnableCollisions(Player, Hittable | Trigger | Hazard | Barrel);
        Contacts.EnableCollisions(Crowd, Hazard | Barrel);
        Contacts.EnableCollisions(Trap, Crowd | Hittable | Bullet);
    }
}
