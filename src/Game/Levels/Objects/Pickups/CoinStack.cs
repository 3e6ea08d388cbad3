using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Levels;

/// <summary>A heap of coins collected on contact.</summary>
public sealed class CoinStack : Spawnable<CoinStackSpawnData>, IInteractable
{
    private const int MaxCoinModels = 20;

    private static readonly Vector3 _coinCenter = new(0, 0.5f, 0); // the pivot is at its edge

    private readonly List<SceneObject> _coins = [];

    /// <summary>Longer towards the crowd, whose front row hides the coins before its middle gets there.</summary>
    private readonly CapsuleCollider _capsuleCollider = new() { Axis = 2, Radius = 1.6f, Height = 4.2f, Center = new(0, 1, -0.5f) };

    public CoinStack()
    {
        Layer = Layers.Trigger;
        Components = [_capsuleCollider];
    }

    /// <summary>The coins lie as if they had been poured out, in a low cone.</summary>
    public override void Init()
    {
        var rng = Rng.Shared;
        int count = (int)Math.Min(Data.Amount, MaxCoinModels);
        float radius = MathF.Cbrt(count / (float)MaxCoinModels);
        for (int i = 0; i < count; i++)
        {
            float radiusHere = radius * MathF.Cbrt(1 - i / (float)count);
            var place = rng.InUnitSphere() * radiusHere;
            var coin = Add(new SceneObject
            {
                Name = "Coin",
                LocalAngles = new Vector3(rng.Range(60, 120), rng.Range(0, 360), 0),
                Components = [new ModelView { Model = Assets.Get<Model>("coin") }],
            });
            coin.LocalPosition = place with { Y = 0.15f + 0.9f * (radius - radiusHere) } - Vector3.Transform(_coinCenter, coin.LocalRotation);
            _coins.Add(coin);
        }
    }

    public void Interact(IPlayer player)
    {
        _capsuleCollider.Active = false;
        float credited = CurrencyType.Coin.Receive(Data.Amount, GameMode.MainGame, CurrencyActionSource.InLevel);
        AudioManager.Instance.PlayAudio(AudioTypes.CoinCollect);
        foreach (var coin in _coins)
        {
            float delay = Rng.Shared.Range(0, 0.3f);
            coin.ScaleTo(0, 0.15f).Delay(delay);
            CurrencyManager.Instance.ShowCollected(new(CurrencyType.Coin, credited / _coins.Count, coin.WorldPosition, CurrencyParticleType.WorldPosition, delay));
        }
    }
}
