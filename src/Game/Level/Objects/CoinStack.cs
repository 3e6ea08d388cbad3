using System.Numerics;
using Engine;

namespace Game;

/// <summary>A heap of coins that pays the moment the crowd runs into it.</summary>
public sealed class CoinStack : Spawnable, IInteractable
{
    private const int MostModels = 24;

    private readonly List<SceneObject> _coins = [];
    private readonly CapsuleCollider _capsuleCollider = new() { Radius = 1.2f, Height = 3, Center = new(0, 1, 0) };
    private CoinStackSpawnData _data = new();

    public CoinStack()
    {
        Layer = Layers.Touchable;
        Components = [_capsuleCollider];
    }

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _data = (CoinStackSpawnData)spawnData;
    }

    public override void Init()
    {
        var model = Assets.Get<Model>("coin");
        int count = Math.Min(_data.Amount, MostModels);
        for (int i = 0; i < count; i++)
        {
            float angle = i * 2.4f; // like the seeds of a sunflower: even, without rows
            float radius = 0.28f * MathF.Sqrt(i % 8);
            _coins.Add(Add(new SceneObject
            {
                Name = "Coin",
                LocalPosition = new Vector3(MathF.Cos(angle) * radius, 0.08f + i / 8 * 0.2f, MathF.Sin(angle) * radius),
                LocalAngles = new Vector3(Dice.Shared.Between(-12, 12), Dice.Shared.Between(0, 360), Dice.Shared.Between(-12, 12)),
                Components = [new ModelView { Model = model }],
            }));
        }
    }

    public void Interact(IPlayer player)
    {
        _capsuleCollider.Active = false;
        float credited = CurrencyManager.Instance.IncreaseCurrency(
            new CurrencyOperationData(CurrencyType.Coin, _data.Amount, GameMode.MainGame, CurrencyActionSource.InLevel));
        RunEffects.Current.Coins.Take(WorldPosition + Vector3.UnitY);
        AudioManager.Instance.PlayAudio(AudioTypes.CoinCollect);
        foreach (var coin in _coins)
        {
            float delay = Dice.Shared.Between(0, 0.3f);
            UIManager.Instance.CurrencyUIController.CollectViaParticle(
                CurrencyType.Coin, credited / _coins.Count, coin.WorldPosition, CurrencyParticleType.WorldPosition, delay, null);
            coin.ScaleTo(0, 0.15f).Delay(delay);
        }
    }

    public void Exit(IPlayer player) { }
}
