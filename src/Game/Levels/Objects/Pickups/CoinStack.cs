using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>A pile of coins collected on contact.</summary>
public sealed class CoinStack : Spawnable, IInteractable
{
    private const int MaxCoinModels = 24;
    private const int MaxFlyingCoins = 6; // more of them would hide the road
    private const float Thickness = 0.24f;

    /// <summary>Whoever joins after losses raises the income a little, which needn't catch the eye.</summary>
    private const float MinGlitterGain = 1.05f;

    private static readonly Vector3 _coinCenter = new(0, 0.5f, 0); // the coin model stands on its edge, with its pivot at the bottom
    private static readonly Vector3[] _piles = [new(-0.55f, 0, 0.3f), new(0.55f, 0, 0.25f), new(0, 0, -0.6f)];

    private readonly List<SceneObject> _coins = [];
    private readonly CapsuleCollider _capsuleCollider = new() { Radius = 1.2f, Height = 3, Center = new(0, 1, 0) };
    private readonly Canvas _worthCanvas;
    private readonly Label _worthLabel;
    private CoinStackSpawnData _data = new();
    private float _amount, _worth;
    private Tween _glitter;

    public CoinStack()
    {
        Layer = Layers.Trigger;
        Components = [_capsuleCollider];
        Children = [_worthCanvas = WorldLabel.Create(out _worthLabel, new(0, 1.3f, -1.3f), size: 115, tilt: 20)];
    }

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _data = (CoinStackSpawnData)spawnData;
        _amount = _data.Amount;
    }

    public override void Init()
    {
        var model = Assets.Get<Model>("coin");
        int count = Math.Min(_data.Amount, MaxCoinModels);
        for (int i = 0; i < count; i++)
        {
            var coin = Add(new SceneObject
            {
                Name = "Coin",
                LocalAngles = new Vector3(90, Rng.Shared.Range(0, 360), 0),
                Components = [new ModelView { Model = model }],
            });
            var jitter = new Vector3(Rng.Shared.Range(-0.06f, 0.06f), 0, Rng.Shared.Range(-0.06f, 0.06f));
            coin.LocalPosition = _piles[i % _piles.Length] + jitter
                + new Vector3(0, (i / _piles.Length + 0.5f) * Thickness, 0) - Vector3.Transform(_coinCenter, coin.LocalRotation);
            _coins.Add(coin);
        }
    }

    public override void AdjustToEra(Era era) =>
        Active = era.IdleCurrencyType == CurrencyType.Coin; // elsewhere coins buy nothing: the purse is emptied when the timeline ends

    public void Interact(IPlayer player)
    {
        _capsuleCollider.Active = false;
        _worthCanvas.Active = false;
        float credited = CurrencyManager.Instance.IncreaseCurrency(
            new CurrencyOperationData(CurrencyType.Coin, _amount, GameMode.MainGame, CurrencyActionSource.InLevel));
        RunEffects.Current.Coins.Take(WorldPosition + Vector3.UnitY);
        RunFloatingTexts.ShowCoins(player, credited);
        AudioManager.Instance.PlayAudio(AudioTypes.CoinCollect);
        int flyingCount = Math.Min(_coins.Count, MaxFlyingCoins);
        for (int i = 0; i < _coins.Count; i++)
        {
            var coin = _coins[i];
            float delay = Rng.Shared.Range(0, 0.3f);
            coin.ScaleTo(0, 0.15f).Delay(delay);
            if (i < flyingCount)
            {
                CurrencyManager.Instance.ShowCollected(new(CurrencyType.Coin, credited / flyingCount, coin.WorldPosition, CurrencyParticleType.WorldPosition, delay));
            }
        }
    }

    /// <summary>The worth follows the income, which upgrades and gates raise, and the crowd's strength.</summary>
    protected override void Update()
    {
        if (_capsuleCollider.Active && LevelManager.Instance.CurrentLevel?.Player is { } player)
        {
            _worthCanvas.IsInFront = WorldPosition.Z > player.WorldPosition.Z && RoadSign.IsReadable(_worthCanvas); // of the enemies that guard the heap
        }

        float worth = _amount * CurrencyManager.Instance.GetIncomeMultiplier(CurrencyType.Coin);
        if (worth == _worth || !_worthCanvas.Active) // hidden once collected
        {
            return;
        }

        if (worth > MinGlitterGain * _worth && _worth > 0)
        {
            Glitter();
        }

        _worth = worth;
        _worthLabel.WriteNumber(worth);
    }

    private void Glitter()
    {
        _glitter.Complete();
        _glitter = this.Punch(TransformChannel.Scale, new Vector3(0.35f), 0.4f, vibrato: 1);
        RunEffects.Current.Coins.Take(WorldPosition + Vector3.UnitY);
    }
}
