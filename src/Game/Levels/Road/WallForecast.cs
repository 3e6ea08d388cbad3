using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// Estimates what a lane of the end wall would bring the crowd if it went there now, by running it through the lane's blocks.
/// </summary>
internal sealed class WallForecast
{
    private const float StepSeconds = 0.1f;

    /// <summary>The rest of the damage goes into the lane beside. The sign had better promise too little.</summary>
    private const float HitShare = 0.9f;

    /// <summary>Companions run at the crowd's sides, and hit the lane beside more often.</summary>
    private const float CompanionHitShare = 0.8f;

    /// <summary>Of the shots from further away, many hit what stands on the road. In metres before the wall.</summary>
    private const float FreeDistance = 32;

    /// <summary>In metres a second, of a crowd that changes the lane.</summary>
    private const float SidewaysSpeed = 8;

    /// <summary>From the middle of a lane, in metres. So near, the crowd's shots hit it.</summary>
    private const float LaneReach = 0.8f;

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
        var position = player.WorldPosition;
        float wall = firstBlock.WorldPosition.Z - Hexagon.Radius;
        float aside = MathF.Max(0, MathF.Abs(firstBlock.WorldPosition.X - position.X) - LaneReach);
        float middle = MathF.Max(position.Z + _speed * aside / SidewaysSpeed, wall - MathF.Min(FreeDistance, _front + _reach));
        float inFlight = aside > 0 ? 0 : GetDamageInFlight(firstBlock, position.Z);
        for (var block = firstBlock; block != null; block = block.Behind)
        {
            float left = block.IsKilled ? 0 : block.HexHealth - inFlight;
            inFlight = MathF.Max(0, -left);
            float edge = block.WorldPosition.Z - Hexagon.Radius - WarriorBase.BodyRadius;
            for (float health = left; health >= 1; health -= HitShare * GetDamage(edge - middle) * StepSeconds)
            {
                middle += _speed * StepSeconds;
                if (!(edge - middle > _rear)) // everyone has run into it, or a damaged saved game has made the range NaN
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

    /// <summary>What has been shot at the lane's first whole block and hasn't arrived yet.</summary>
    private float GetDamageInFlight(Hexagon firstBlock, float middle)
    {
        var target = firstBlock;
        while (target is { IsKilled: true, Behind: { } next })
        {
            target = next;
        }

        float damage = 0;
        foreach (var (z, damagePerSecond) in _members)
        {
            float gap = target.WorldPosition.Z - Hexagon.Radius - middle - z;
            damage += gap > 0 ? damagePerSecond * MathF.Min(gap / (Bullet.Speed - _speed), MathF.Max(0, _reach - gap) / _speed) : 0;
        }

        return HitShare * damage;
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
            _members.Add((_rear, CompanionHitShare * crowd.Companions[i].DamagePerSecond));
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
