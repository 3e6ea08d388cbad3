namespace Engine.Tests.Examples;

public sealed class World : Component
{
    private SceneObject? level;

    public IEnumerator<Wait> Load(string era, string fallback, Element panel)
    {
        panel.Active = true;
        try
        {
            level?.Destroy();
            yield return Wait.Frame; // now it is gone
            bool isBroken = false;
            yield return Wait.For(Build(era), onError: _ => isBroken = true);
            if (isBroken)
            {
                yield return Wait.For(Build(fallback));
            }
        }
        finally
        {
            panel.Active = false; // however it ended
        }
    }

    private IEnumerator<Wait> Build(string era)
    {
        yield return Wait.For(Assets.LoadLabel(era));
        level = Object.Add(new SceneObject { Name = era });
    }
}
