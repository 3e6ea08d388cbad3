using System.Numerics;

namespace Engine;

/// <summary>Knows which camera is live, and moves the view over to it.</summary>
internal sealed class CameraRig(Host host)
{
    private readonly List<Camera> active = [];
    private Vector3 lag;
    private Eye before;
    private long leftAt = -1;
    private float share = 1;

    public float BlendSeconds { get; set; } = 0.5f;

    public Camera? Main => active.Count == 0 ? null : active[^1];

    /// <summary>What the live camera sees now, on the way from the last one.</summary>
    public Eye Eye
    {
        get
        {
            var eye = Main!.Eye;
            if (share >= 1)
            {
                return eye;
            }

            // The way is kept as a distance to the new camera, so that both may follow somebody who runs.
            float done = share * share * (3 - 2 * share);
            return eye with
            {
                Position = eye.Position + lag * (1 - done),
                Rotation = Quaternion.Slerp(before.Rotation, eye.Rotation, done),
                FieldOfView = float.Lerp(before.FieldOfView, eye.FieldOfView, done),
            };
        }
    }

    public void Switch(Camera camera, bool on)
    {
        var last = Main;
        if (last != null)
        {
            (before, leftAt) = (Eye, host.FrameNumber);
        }

        active.Remove(camera);
        if (on)
        {
            active.Add(camera);
        }

        if (Main is not { } next || (next == last && !on))
        {
            return;
        }

        var eye = next.Eye;
        bool canBlend = leftAt == host.FrameNumber && BlendSeconds > 0 && before.FlatHeight == eye.FlatHeight;
        (lag, share) = (before.Position - eye.Position, canBlend ? 0 : 1);
    }

    /// <summary>A view from what is gone leads nowhere: the next camera shows its own at once.</summary>
    public void Forget() => leftAt = -1;

    public void Step(float delta)
    {
        if (share < 1)
        {
            share = MathF.Min(1, share + delta / BlendSeconds);
        }

        foreach (var camera in active)
        {
            camera.Place();
        }
    }
}
