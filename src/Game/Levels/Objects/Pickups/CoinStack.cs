using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>A pile of coins collected on contact.</summary>
public sealed class CoinStack : Spawnable<CoinStackSpawnData>, IInteractable
{
    private const int MaxCoinModels = 24;
    private const float Thickness = 0.24f;

    private static readonly Vector3 _coinCenter = new(0, 0.5f, 0); // the coin model stands on its edge, with its pivot at the bottom
    private static readonly Vector3[] _piles = [new(-0.55f, 0, 0.3f), new(0.55f, 0, 0.25f), new(0, 0, -0.6f)];

    private readonly List<SceneObject> _coins = [];
    private readonly CapsuleCollider _capsuleCollider = new() { Radius = 1.2f, Height = 3, Center = new(0, 1, 0) };

    public CoinStack()
    {
        Layer = Layers.Trigger;
        Components = [_capsuleCollider];
    }

    public override void Init()
    {
        var model = Assets.Get<Model>("coin");
        int count = Math.Min(Data.Amount, MaxCoinModels);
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

    public void Interact(IPlayer player)
    {
        _capsuleCollider.Active = false;
        float credited = CurrencyManager.Instance.IncreaseCurrency(
            new CurrencyOperationData(CurrencyType.Coin, Data.Amount, GameMode.MainGame, CurrencyActionSource.InLevel));
        RunEffects.Current.Coins.Take(WorldPosition + Vector3.UnitY);
        AudioManager.Instance.PlayAudio(AudioTypes.CoinCollect);
        foreach (var coin in _coins)
        {
            float delay = Rng.Shared.Range(0, 0.3f);
            coin.ScaleTo(0, 0.15f).Delay(delay);
            CurrencyManager.Instance.ShowCollected(new(CurrencyType.Coin, credited / _coins.Count, coin.WorldPosition, CurrencyParticleType.WorldPosition, delay));
        }
    }
}
