namespace Game.Player;

public static class Smoothing
{
    /// <summary>Moves a value towards a target with a critically damped spring, without overshooting.</summary>
    public static float SmoothDamp(float value, float target, ref float velocity, float smoothTime, float deltaTime)
    {
        float omega = 2 / MathF.Max(smoothTime, 0.0001f);
        float x = omega * deltaTime;
        float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        float change = value - target;
        float step = (velocity + omega * change) * deltaTime;
        velocity = (velocity - omega * step) * decay;
        float next = target + (change + step) * decay;
        if (target - value > 0 == next > target)
        {
            velocity = 0;
            return target;
        }

        return next;
    }
}
