namespace Game.Ui;

public static partial class Kit
{
    /// <summary>Slowly rotating light rays to put behind a reward.</summary>
    public class Rays : Icon
    {
        public Rays(float size, float alpha = 0.3f)
            : base("rays", size)
        {
            Alpha = alpha;
            Add(new RadialEffect { TweenDuration = 18 });
        }
    }
}
