using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;

namespace Game.Player;

/// <summary>What the players of all game modes share: a crowd that follows the finger, shoots, and touches what stands on the road.</summary>
public abstract class PlayerBase : SceneObject, IPlayer
{
    private const float RoadEdgeDistance = 0.25f;

    private readonly SphereCollider _collider = new() { Radius = 1, Center = new(0, 0.5f, 0) };

    protected PlayerBase(GameMode gameMode, PlayerRunnerController runner)
    {
        GameMode = gameMode;
        Runner = runner;
        Layer = Layers.Player;
        Interpolate = true;
        Components = [_collider, runner];
        Children = [Crowd];
        Runner.Setup();
        Crowd.Lost += Kill;
        Crowd.RadiusChanged += SetColliderRadius;
    }

    public GameMode GameMode { get; }

    public bool IsKilled { get; protected set; }

    protected PlayerRunnerController Runner { get; }

    protected CrowdController Crowd { get; } = new();

    public void Setup(SpawnData playerSpawnData)
    {
        WorldPosition = playerSpawnData.position;
        LocalAngles = playerSpawnData.rotation;
    }

    public virtual void StartPlaying()
    {
        Runner.Init();
        Crowd.StartRunning();
        Crowd.LockRefresh();
    }

    public void StopPlaying()
    {
        Runner.ResetMovement();
        Crowd.StopRunning();
    }

    public PlayerRunnerController GetPlayerRunnerController() => Runner;

    public CrowdController GetCrowdController() => Crowd;

    /// <summary>Applies a gate's upgrade of the fire rate, the range or the income for the current run.</summary>
    public void Upgrade(float value, UpgradeType upgradeType)
    {
        if (upgradeType is UpgradeType.FireRate or UpgradeType.Range)
        {
            Crowd.CrowdStatsController.Upgrade(value, upgradeType);
            Crowd.RefreshStats();
        }
        else if (upgradeType == UpgradeType.Income)
        {
            CurrencyManager.Instance.IncreaseIncomeMultiplier(CurrencyType.Coin, value);
        }
    }

    /// <summary>The crowd is lost, so the run is over. Side modes also end it with a crowd that still lives.</summary>
    public abstract void Kill();

    public void SetColliderRadius(float radius)
    {
        _collider.Radius = radius;
        Runner.LimitMovementBoundsFromRoad(radius + RoadEdgeDistance, -(radius + RoadEdgeDistance));
    }

    public float GetColliderRadius() => _collider.Radius;

    public virtual void Bump() { }

    public virtual void ChangeSection(SectionType sectionType) { }

    protected override void OnContact(Contact contact)
    {
        if (contact.Is<IInteractable>(out var interactable))
        {
            interactable.Interact(this);
        }
    }

    protected override void OnContactEnded(Contact contact)
    {
        if (contact.Is<IInteractable>(out var interactable))
        {
            interactable.Exit(this);
        }
    }
}
