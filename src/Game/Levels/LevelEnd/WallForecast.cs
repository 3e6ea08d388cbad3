using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// Estimates what a lane in a part of the end wall would bring the crowd, by running it through the lane's blocks. Where the crowd is and what
/// it has already shot at doesn't matter, so that the estimate only changes with the crowd.
/// </summary>
internal sealed class WallForecast
{
    private const float StepSeconds = 0.1f;

    /// <summary>Companions run at the crowd's sides, so the rest of their damage hits the next lane.</summary>
    private const float CompanionHitShare = 0.6f;

    /// <summary>What hits the next lane, as a share of the companions' damage: theirs, and some of the warriors' shots. Measured in automatic runs.</summary>
    private const float StrayShare = 0.6f;

    /// <summary>The same for each of the two lanes beside the middle one.</summary>
    private const float MiddleStrayShare = 0.06f;

    /// <summary>By how much skills raise the damage, on average.</summary>
    private const float SkillFactor = 1.04f;

    /// <summary>In metres before the wall. Many shots from further away hit what stands on the road.</summary>
    private const float FreeDistance = 36;

    /// <summary>By how much the damage can turn out higher than estimated, after a run whose skills and stray shots all went well.</summary>
    private const float LuckFactor = 1.3f;

    /// <summary>
    /// What the run earns at least with the richest lane, and with another golden one, as a multiple of what the easiest lanes bring. Otherwise
    /// they would cost layers for nothing.
    /// </summary>
    private const float RichestGain = 1.5f, GoldenGain = 1.2f;

    /// <summary>So many layers may be missing to the next era once the lane before has promised it.</summary>
    public const int HeldLayers = 3;

    /// <summary>In metres before the free road between two parts, whose last blocks fall before the crowd gets there.</summary>
    private const float HeadStart = 6;

    private readonly SideLane[] _sides = new SideLane[2];
    private readonly List<(float Z, float DamagePerSecond)> _warriors = new(capacity: 128);
    private float _companionDamage, _crowdDamage;
    private bool _isInMiddle;
    private float _front, _rear, _reach, _speed;

    // How far it has got
    private float _luck = 1;
    private float _middle; // of the crowd, along the road
    private int _fallen; // of the warriors, from the front
    private int _layers, _diamonds;
    private float _coins;

    /// <summary>How many layers of the wall would be broken when the crowd has fallen in this part or is through it.</summary>
    public int Layers { get; private set; }

    /// <summary>The same in the end, if it then always took the easiest lane.</summary>
    public int MostLayers { get; private set; }

    /// <summary>False if the crowd falls in this part.</summary>
    public bool IsThrough { get; private set; }

    /// <summary>True if it falls there even with luck, and not at the last block.</summary>
    public bool IsDeadEnd { get; private set; } = true;

    /// <summary>What the lane's blocks hold in this part, and what stray shots break beside them, with the player's income.</summary>
    public float Coins { get; private set; }

    /// <summary>Those of the whole wall, if it then always took the easiest lane.</summary>
    public float MostCoins { get; private set; }

    /// <summary>What those whom this lane leaves can still earn in the next parts if they choose a rich lane there.</summary>
    public float CoinsBehind => RichestGain * (MostCoins - Coins);

    /// <summary>How many times their usual coins the lane's blocks pay.</summary>
    public float Bonus { get; private set; } = 1;

    public int Diamonds { get; private set; }

    /// <summary>How many warriors the lane's last block in this part takes.</summary>
    public int Toll { get; private set; }

    /// <summary>By how much the results multiply the coins of the run.</summary>
    public static float ResultBonus => MathF.Max(1, UnclaimedRewards.GetLevelEndMultiplier(CurrencyType.Coin));

    public void Calculate(PlayerManager player, WallStage stage, Hexagon lane)
    {
        Measure(player);
        Estimate(stage, lane);
        HoldPromise(stage, lane);
    }

    private void Estimate(WallStage stage, Hexagon lane)
    {
        if (!lane.Prize.Lane.IsGolden)
        {
            RunOn(stage, lane);
            return;
        }

        RunOn(stage, stage.Weakest);
        float least = (lane == stage.Richest ? RichestGain : GoldenGain) * MostCoins;
        RunOn(stage, lane);
        if (Coins > 0)
        {
            float behind = MostCoins - Coins;
            Bonus = MathF.Max(1, (least - behind) / Coins);
            (Coins, MostCoins) = (Bonus * Coins, Bonus * Coins + behind);
        }
    }

    private void RunOn(WallStage stage, Hexagon lane)
    {
        Begin(stage, luck: 1);
        Bonus = 1;
        Toll = stage.Next == null ? 0 : (int)MathF.Round(lane.Prize.Lane.Toll * (_warriors.Count - _fallen));
        IsThrough = RunThrough(stage, lane, Toll);
        (Layers, Coins, Diamonds) = (_layers, _coins, _diamonds);
        bool isThrough = IsThrough;
        for (var part = stage.Next; part != null && isThrough; part = part.Next)
        {
            isThrough = RunThrough(part, part.Weakest, toll: 0);
        }

        (MostLayers, MostCoins) = (_layers, _coins);
        IsDeadEnd = false;
        if (!IsThrough)
        {
            Begin(stage, LuckFactor);
            IsDeadEnd = !RunThrough(stage, lane, Toll) && _layers < stage.Start + stage.Layers.Count - 1;
            Coins = MostCoins = (Coins + _coins) / 2;
        }
    }

    /// <summary>Whoever has followed the way to the next era gets there, though he was a little late at a lane.</summary>
    private void HoldPromise(WallStage stage, Hexagon lane)
    {
        int all = HexagonLevelEndController.Current?.Layers.Count ?? 0;
        if (stage.Previous?.Taken?.MostLayers == all && lane == stage.Weakest && MostLayers >= all - HeldLayers)
        {
            MostLayers = all;
            Layers = Math.Min(all, stage.Start + stage.Layers.Count);
            (IsThrough, IsDeadEnd) = (true, false);
        }
    }

    private void Begin(WallStage stage, float luck)
    {
        _luck = luck;
        _middle = float.MinValue;
        _fallen = 0;
        for (var part = stage.Previous; part is { IsBroken: false }; part = part.Previous)
        {
            _fallen = Math.Min(_fallen + (part.Taken?.Toll ?? 0), _warriors.Count);
        }

        (_layers, _coins, _diamonds) = (stage.Start, 0, 0);
    }

    /// <returns>False if the crowd falls there.</returns>
    private bool RunThrough(WallStage stage, Hexagon lane, int toll)
    {
        float income = CurrencyManager.Instance.GetIncomeMultiplier(CurrencyType.Coin) * ResultBonus;
        float free = stage.Previous is { } previous ? lane.WorldPosition.Z - previous.Layers[^1].WorldPosition.Z + HeadStart : FreeDistance;
        _middle = MathF.Max(_middle, lane.WorldPosition.Z - Hexagon.Radius - MathF.Min(free, _front + _reach));
        FindSides(lane);
        for (var block = lane; block != null; block = block.Behind)
        {
            float edge = block.WorldPosition.Z - Hexagon.Radius - WarriorBase.BodyRadius;
            for (float health = block.InitialHealth; health >= 1; health -= GetDamage(edge - _middle) * StepSeconds)
            {
                _middle += _speed * StepSeconds;
                _coins += HitSides(_middle) * income;
                while (_fallen < _warriors.Count && !(edge - _middle > _warriors[_fallen].Z)) // a damaged saved game can make the range NaN
                {
                    _fallen++;
                }

                if (_fallen == _warriors.Count)
                {
                    float share = MathF.Max(0, 1 - health / block.InitialHealth);
                    _coins += block.Prize.Coins * income * share;
                    _diamonds += block.Prize.CountDiamonds(share);
                    return false;
                }
            }

            _layers++;
            _coins += block.Prize.Coins * income;
            _diamonds += block.Prize.Diamonds;
            if (toll > 0 && block.Behind == null)
            {
                _middle = MathF.Max(_middle, edge - _front);
                _fallen = Math.Min(_fallen + toll, _warriors.Count);
            }
        }

        return true;
    }

    private void FindSides(Hexagon firstBlock)
    {
        var lanes = ((LevelEndLayer)firstBlock.Parent!).Hexagons;
        int own = lanes.IndexOf(firstBlock);
        _sides[0] = own > 0 ? new(lanes[own - 1]) : default;
        _sides[1] = own < lanes.Count - 1 ? new(lanes[own + 1]) : default;
        _isInMiddle = own > 0 && own < lanes.Count - 1;
    }

    /// <returns>The coins of the blocks that stray shots break within a step.</returns>
    private float HitSides(float middle)
    {
        float damage = (_isInMiddle ? MiddleStrayShare : StrayShare) * _companionDamage * StepSeconds;
        return _sides[0].Hit(damage, middle + _rear, _reach) + _sides[1].Hit(damage, middle + _rear, _reach);
    }

    private void Measure(PlayerManager player)
    {
        var crowd = player.GetCrowdController();
        var shooter = player.GetPlayerShooterController();
        var bonus = FinishLineBonus.Get(player);
        _speed = player.GetPlayerRunnerController().PlayerMovementSettings.data.playerSpeed;
        _reach = shooter.Range * bonus.Range * Bullet.Speed;
        (_front, _rear, _crowdDamage, _companionDamage) = (0, 0, 0, 0);
        _warriors.Clear();
        for (int i = 0; i < crowd.Warriors.Count; i++) // enumerating the interface would allocate
        {
            var warrior = crowd.Warriors[i];
            float z = crowd.FormationController.GetLevelEndPosition(i).Z;
            float damage = bonus.GetDamageFactor(warrior) * warrior.WarriorShooterController.GetDamagePerSecond(shooter.FireRate);
            _warriors.Add((z, damage));
            _crowdDamage += damage;
            (_front, _rear) = (MathF.Max(_front, z), MathF.Min(_rear, z));
        }

        _warriors.Sort(static (a, b) => b.Z.CompareTo(a.Z));
        _rear--; // where the companions run
        for (int i = 0; i < crowd.Companions.Count; i++)
        {
            _companionDamage += bonus.Morale * crowd.Companions[i].DamagePerSecond;
        }
    }

    /// <summary>Per second, by everyone who can reach a block.</summary>
    private float GetDamage(float distance)
    {
        float damage = 0, alive = 0;
        for (int i = _fallen; i < _warriors.Count; i++)
        {
            var (z, damagePerSecond) = _warriors[i];
            alive += damagePerSecond;
            damage += distance - z <= _reach ? damagePerSecond : 0;
        }

        bool isNear = distance - _rear <= _reach;
        float companions = isNear ? CompanionHitShare * _companionDamage * (_crowdDamage > 0 ? alive / _crowdDamage : 1) : 0;
        return _luck * SkillFactor * (damage + companions);
    }

    /// <summary>The lane beside the crowd's, where it runs past the blocks that stray shots don't break.</summary>
    private struct SideLane(Hexagon first)
    {
        private Hexagon? _block = first;
        private float _health = first.InitialHealth;

        /// <param name="z">Where the shots come from.</param>
        /// <returns>The coins of the block if it breaks.</returns>
        public float Hit(float damage, float z, float reach)
        {
            while (_block != null && _block.WorldPosition.Z < z)
            {
                MoveOn();
            }

            if (_block == null || _block.WorldPosition.Z - z > reach || (_health -= damage) >= 1)
            {
                return 0;
            }

            float coins = _block.Prize.Coins;
            MoveOn();
            return coins;
        }

        private void MoveOn()
        {
            _block = _block!.Behind;
            _health = _block?.InitialHealth ?? 0;
        }
    }
}
