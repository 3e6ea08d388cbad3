using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>A sphere trigger that notifies an <see cref="IDetectable"/> when the player is in range.</summary>
public sealed class RangeTrigger : SceneObject, IInteractable
{
    private readonly IDetectable _detectable;

    public RangeTrigger(IDetectable detectable, float detectionRange)
    {
        _detectable = detectable;
        Name = "Range trigger";
        Layer = Layers.Trigger;
        Components = [new SphereCollider { Radius = detectionRange }];
    }

    /// <summary>The range is in metres, whatever the size of the enemy that carries the trigger.</summary>
    protected override void OnCreated() => LocalScale = Vector3.One / Parent!.LocalScale;

    public void Interact(IPlayer player)
    {
        if (player.GetPlayerRunnerController().IsEnable)
        {
            _detectable.Detected(player);
        }
        else
        {
            Run(DetectOnceRunning(player)); // the home screen shows the road, with the first enemies in range
        }
    }

    private IEnumerator<Wait> DetectOnceRunning(IPlayer player)
    {
        yield return Wait.Until(() => player.GetPlayerRunnerController().IsEnable);
        _detectable.Detected(player);
    }
}

/// <summary>An object that detects the player through a <see cref="RangeTrigger"/>.</summary>
public interface IDetectable : IDestroyable
{
    void Detected(IPlayer player);
}
