using Engine;

namespace Game.Player;

/// <summary>
/// Keeps one kind of companion, such as champions or pets, in step with the player's choice. A member that stays chosen is reused.
/// Subscribe to the feature's events in <c>OnCreated</c> and unsubscribe in <c>OnDestroyed</c>.
/// </summary>
public abstract class CrowdLineup<TType, TMember> : Component
    where TType : notnull
    where TMember : SceneObject, ICompanion
{
    private readonly Dictionary<TType, TMember> _instantiated = [];

    protected CrowdController Crowd => (CrowdController)Object;

    /// <summary>The player's choice in slot order.</summary>
    protected abstract IEnumerable<TType> ChosenTypes { get; }

    /// <summary>Applies the player's choice and re-forms the crowd. Does nothing once the run has started.</summary>
    public void Refresh()
    {
        if (Crowd.IsRefreshLocked)
        {
            return;
        }

        foreach (var member in _instantiated.Values)
        {
            Crowd.RemoveCompanion(member);
        }

        var chosen = ChosenTypes.Distinct().ToList();
        foreach (var type in _instantiated.Keys.Except(chosen).ToList())
        {
            _instantiated.Remove(type, out var dropped);
            dropped!.Destroy();
        }

        chosen.ForEach(AddMember);
        Crowd.UpdateFormation();
    }

    /// <summary>Updates one member in place, after a level-up for example. Works during a run too.</summary>
    public void RefreshMember(TType type)
    {
        if (_instantiated.TryGetValue(type, out var member))
        {
            Reuse(type, member);
        }
    }

    /// <summary>Adds a new member to <see cref="Crowd"/> and sets it up. Returns null to skip the type.</summary>
    protected abstract TMember? Create(TType type);

    /// <summary>Brings a kept member up to date with the saved game.</summary>
    protected virtual void Reuse(TType type, TMember member) { }

    private void AddMember(TType type)
    {
        RefreshMember(type);
        if ((_instantiated.GetValueOrDefault(type) ?? Create(type)) is { } member)
        {
            _instantiated[type] = member;
            Crowd.AddCompanion(member);
        }
    }
}
