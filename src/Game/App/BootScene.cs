using Engine;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.App;

/// <summary>The first scene. Creates the UI and the manager object, both of which survive scene loads.</summary>
public sealed class BootScene(InitializationMode initializationMode = InitializationMode.Main) : Scene
{
    protected override void Build()
    {
        Scenes.Add(new SceneObject { Name = "UI", KeepAcrossScenes = true, Components = [new UIManager(), new IAPUIManager()] });
        Scenes.Add(new SceneObject
        {
            Name = "Boot",
            KeepAcrossScenes = true,
            Components = [.. BootInitializer.CreateManagers(), new BootInitializer { InitializationMode = initializationMode }],
        });
    }
}
