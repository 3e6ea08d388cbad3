namespace Engine.Tests.Examples;

public sealed class World : Component
{
    private SceneObject? _level;

    public IEnumerator<Wait> Load(string era, string fallback, Element panel)
    {
        panel.Active = true;
        try
        {
            _level?.Destroy();
            yield return Wait.Frame; // Destroy takes effect at the end of the frame
            bool isBroken = false;
            yield return Wait.For(Build(era), onError: _ => isBroken = true);
            if (isBroken)
            {
                yield return Wait.For(Build(fallback));
            }
        }
        finally
        {
            panel.Active = false; // also runs if the coroutine fails or is stopped
        }
    }

    private IEnumerator<Wait> Build(string era)
    {
        yield return Wait.For(Assets.LoadLabel(era));
        _level = Object.Add(new SceneObject { Name = era });
    }
}
