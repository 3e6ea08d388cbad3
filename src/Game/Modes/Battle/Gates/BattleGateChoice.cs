using Engine;

namespace Game.Modes;

/// <summary>Lets the crowd take a gate that its middle runs through, and no other beside it.</summary>
internal sealed class BattleGateChoice(IBattleGate gate) : Component
{
    /// <summary>How far ahead of the first warriors a gate is when they seem to stand between its posts, in metres.</summary>
    private const float EntranceLead = 2.5f;

    private const float NearDistance = 14;

    private IBattleGate? _twin;
    private bool _isNear;

    /// <summary>The first warriors seemed to stand in a good gate, so the crowd gets it wherever it steers now.</summary>
    private bool _isPromised;

    /// <summary>True while the crowd touches the gate; it may still steer into or out of it.</summary>
    public bool IsTouched { get; set; }

    protected override void Update()
    {
        var player = BattleLevelManager.Instance.BattlePlayer;
        if (!gate.IsOpen || Object.WorldPosition.Z > NearDistance)
        {
            return;
        }

        if (!_isNear)
        {
            (_isNear, _twin) = (true, FindTwin());
        }

        float distance = Object.WorldPosition.Z;
        bool isChosen = _isPromised || MathF.Abs(Object.WorldPosition.X - player.WorldPosition.X) <= gate.HalfWidth * Object.LocalScale.X;
        bool isEntered = !gate.IsBad && distance > 0 && distance < player.GetCrowdController().GetFront() + EntranceLead;
        bool isTaken = IsTouched || (_isPromised && distance < player.GetColliderRadius());
        if (isChosen && (isEntered || isTaken))
        {
            _isPromised = true;
            _twin?.Close();
            _twin = null;
        }

        if (isChosen && isTaken)
        {
            gate.Take(player);
        }
    }

    private IBattleGate? FindTwin()
    {
        foreach (var other in Object.Parent!.Children)
        {
            if (other != Object && other is IBattleGate { IsOpen: true } twin && MathF.Abs(other.WorldPosition.Z - Object.WorldPosition.Z) < 1)
            {
                return twin;
            }
        }

        return null;
    }
}
