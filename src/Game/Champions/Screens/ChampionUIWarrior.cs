/*
 * Puts one champion at a time on a pedestal. Show first cancels whatever the previous champion
 * left running, then starts LoadAndShow as a coroutine, which loads the assets, places the model
 * and weapon, and optionally plays the entrance with drones and particles. PlayVictory replays the
 * particles with a cheer. The drones and particle systems are built on first need and kept in
 * fields for later calls.
 */
using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Champions.Screens;

/// <summary>Shows a champion on a pedestal, with its weapon and its entrance.</summary>
public sealed class ChampionUIWarrior(Pedestal pedestal)
{
    private const float DroneSeconds = 2, EntranceClimaxSeconds = 0.6f;

    private readonly Dictionary<Effect, ParticleSystem> _particles = [];
    private SceneObject? _drones;
    private Sequence _droneFlight;
    private Coroutine _loading;

    /// <summary>
    /// Set by Show at once, before the assets have loaded, so a non-null value doesn't mean that
    /// the model is already standing there.
    /// </summary>
    public Champion? Champion { get; private set; }

    public void Show(Champion? champion, bool playEntrance, bool useWeapon = true)
    {
        Champion = champion;
        // The old flight and the old load must both end before the new load starts, or a slow
        // earlier champion could still appear over the later one.
        _droneFlight.Kill();
        _drones?.LocalScale = Vector3.Zero;
        pedestal.Clear();
        pedestal.View.Attachments.Clear();
        _loading.Stop();
        if (champion != null)
        {
            _loading = pedestal.RunWhileAlive(LoadAndShow(champion, playEntrance, useWeapon));
        }
    }

    public void PlayVictory()
    {
        if (Champion != null && pedestal.ActiveInScene)
        {
            pedestal.Play("cheer");
            PlayParticles(Champion);
        }
    }

    private IEnumerator<Wait> LoadAndShow(Champion champion, bool playEntrance, bool useWeapon)
    {
        var assets = ChampionsManager.Instance.AddressableController;
        yield return Wait.For(assets.LoadChampion(champion));
        // The wait can end without the champion being loaded; the pedestal then stays empty, as
        // Show left it.
        if (!assets.IsChampionLoaded(champion))
        {
            yield break;
        }

        pedestal.Show(Assets.Get<Model>(champion.ModelAsset), 2.3f * champion.WarriorScaleMultiplier);
        if (useWeapon)
        {
            champion.WeaponDefinition.AttachTo(pedestal.View);
        }

        if (playEntrance && pedestal.ActiveInScene)
        {
            pedestal.Play(champion.EntranceAnimation);
            FlyDrones(champion.EntranceDrone);
            yield return Wait.Seconds(EntranceClimaxSeconds);
            PlayParticles(champion);
        }
    }

    private void PlayParticles(Champion champion)
    {
        foreach (var effect in champion.EntranceParticles)
        {
            if (!_particles.TryGetValue(effect, out var particles))
            {
                particles = _particles[effect] = pedestal.Add(new ParticleSystem(effect) { LocalPosition = new(0, 0.9f, -0.2f), LocalScale = new(0.55f) });
            }

            particles.Play();
        }
    }

    private void FlyDrones(string model)
    {
        if (model == "")
        {
            return;
        }

        _drones ??= pedestal.Add(new SceneObject { LocalPosition = new(0, 1.7f, 0), Children = [Drone(-1), Drone(1)] });
        // Two full turns in 2 seconds: the drones grow during the first 0.2 s and shrink from 1.8
        // s, so they vanish just as the turn ends.
        _droneFlight = Sequence.Of(_drones)
            .Append(_drones.RotateBy(new Vector3(0, 720, 0), DroneSeconds).Ease(Ease.Linear))
            .Insert(0, _drones.ScaleTo(1, 0.2f).From(Vector3.Zero))
            .Insert(DroneSeconds - 0.2f, _drones.ScaleTo(0, 0.2f));

        SceneObject Drone(float side) => new()
        {
            LocalPosition = new(side * 1.1f, 0, 0),
            LocalScale = new(0.45f),
            Components = [new ModelView { Model = Assets.Get<Model>(model) }],
        };
    }
}
