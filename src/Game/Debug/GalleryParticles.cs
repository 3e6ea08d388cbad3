/*
 * Sends 12 coins and 12 diamonds from the middle of the screen to their pills every 1.5 seconds of
 * game time. Flight ties each emitter to its pill, and each arrival raises the number there.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>Coins and diamonds that fly over the screen to their counters, again and again.</summary>
internal sealed class GalleryParticles : Canvas
{
    private readonly (Kit.Pill Pill, ScreenParticles Particles)[] _flights;
    /// <summary>
    /// Starts at 0, so the first burst does not wait.
    /// </summary>
    private double _next;

    public GalleryParticles()
    {
        Add(new Kit.Page("FLYING COINS"));
        _flights = [Flight("coin", 60), Flight("diamond", 780)];
    }

    protected override void Update()
    {
        if (Time.Game >= _next)
        {
            _next = Time.Game + 1.5;
            foreach (var (_, particles) in _flights)
            {
                particles.Emit(12, Screen.Size / 2);
            }
        }
    }

    private (Kit.Pill Pill, ScreenParticles Particles) Flight(string what, float x)
    {
        var pill = Add(new Kit.Pill(what).At(x, 150, 240, 64));
        // Captured by the callback below, so each flight keeps its own count for as long as its
        // particles live.
        int count = 0;
        var particles = Add(new ScreenParticles { Effect = Assets.Get<Effect>("flying_" + what), Target = pill });
        particles.Arrived = () =>
        {
            pill.Amount.Write($"{++count}");
            pill.Receive();
        };
        return (pill, particles);
    }
}
