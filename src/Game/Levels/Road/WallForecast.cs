using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// Estimates what a lane of the end wall would bring the crowd, by running it through the lane's blocks from the first shot on. So the
/// estimate changes only with the crowd, and with shots that went into other lanes.
/// </summary>
internal sealed class WallForecast
{
    private const float StepSeconds = 0.1f;

    /// <summary>The rest of the damage goes into the lane beside. The sign had better promise too little.</summary>
    private const float HitShare = 0.8f;

    private readonly List<(float Z, float DamagePerSecond)> _members = new(capacity: 128);
    private float _front, _rear, _reach, _speed;

    /// <summary>How many blocks the crowd would break.</summary>
    public int Layers { get; private set; }

    /// <summary>What they hold, with the player's income.</summary>
    public float Coins { get; private set; }

    /// <inheritdoc cref="Coins"/>
    public int Diamonds { get; private set; }

    public void Calculate(PlayerManager player, Hexagon firstBlock)
    {
        Measure(player);
        (Layers, Coins, Diamonds) = (0, 0, 0);
        float income = CurrencyManager.Instance.GetIncomeMultiplier(CurrencyType.Coin);
        float middle = firstBlock.WorldPosition.Z - Hexagon.Radius - _front - _reach;
        float wasted = GetDamageBeside(firstBlock);
        for (var block = firstBlock; block != null; block = block.Behind, wasted = 0)
        {
            float edge = block.WorldPosition.Z - Hexagon.Radius - WarriorBase.BodyRadius;
            for (float health = block.InitialHealth + wasted; health >= 1; health -= HitShare * GetDamage(edge - middle) * StepSeconds)
            {
                middle += _speed * StepSeconds;
                if (edge - middle <= _rear) // everyone has run into it
                {
                    Coins += block.Value * income * MathF.Max(0, 1 - health / block.InitialHealth);
                    return;
                }
            }

            Layers++;
            Coins += block.Value * income;
            Diamonds += block.Diamonds;
        }
    }

    /// <summary>What the crowd has shot into the other lanes on its way, and can't use in this one any more.</summary>
    private static float GetDamageBeside(Hexagon firstBlock)
    {
        float damage = 0;
        foreach (var first in ((LevelEndLayer)firstBlock.Parent!).Hexagons)
        {
            for (var block = first == firstBlock ? null : first; block is { BrokenShare: > 0 }; block = block.Behind)
            {
                damage += block.InitialHealth * block.BrokenShare;
            }
        }

        return damage;
    }

    private void Measure(PlayerManager player)
    {
        var crowd = player.GetCrowdController();
        var shooter = player.GetPlayerShooterController();
        _speed = player.GetPlayerRunnerController().PlayerMovementSettings.data.playerSpeed;
        _reach = shooter.Range * Bullet.Speed;
        (_front, _rear) = (0, 0);
        _members.Clear();
        for (int i = 0; i < crowd.Warriors.Count; i++) // enumerating the interface would allocate
        {
            var warrior = crowd.Warriors[i];
            float z = warrior.LocalPosition.Z;
            _members.Add((z, warrior.WarriorShooterController.GetDamagePerSecond(shooter.FireRate)));
            (_front, _rear) = (MathF.Max(_front, z), MathF.Min(_rear, z));
        }

        _rear--; // where the companions run
        for (int i = 0; i < crowd.Companions.Count; i++)
        {
            _members.Add((_rear, crowd.Companions[i].DamagePerSecond));
        }
    }

    /// <summary>Of those a second who can reach a block and haven't run into it.</summary>
    private float GetDamage(float distance)
    {
        float damage = 0;
        foreach (var (z, damagePerSecond) in _members)
        {
            float gap = distance - z;
            damage += gap > 0 && gap <= _reach ? damagePerSecond : 0;
        }

        return damage;
    }
}
