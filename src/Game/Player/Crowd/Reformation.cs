using System.Collections;
using Engine;

namespace Game.Player;

/// <summary>
/// A coroutine that waits for a delay or a distance and then closes the crowd's gaps. It is reused, because an iterator would be allocated with
/// every loss.
/// </summary>
internal sealed class Reformation(CrowdController crowd, ReformationDistance distance) : IEnumerator<Wait>
{
    private float _endZ;
    private bool _isWaiting;

    public Wait Current { get; private set; }

    object IEnumerator.Current => Current;

    public void Reset() => _isWaiting = false;

    public bool MoveNext()
    {
        if (!_isWaiting)
        {
            _isWaiting = true;
            _endZ = crowd.WorldPosition.Z + distance.Distance;
            Current = distance.IsDurationBased ? Wait.Seconds(distance.Distance) : Wait.Frame;
            return true;
        }

        if (!distance.IsDurationBased && crowd.WorldPosition.Z < _endZ)
        {
            return true;
        }

        crowd.FormationController.Regroup();
        return false;
    }

    public void Dispose() { }
}
