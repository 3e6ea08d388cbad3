/*
 * Defines how a Singleton component registers, is looked up and goes away. The objects are added
 * through Scenes, which runs the components' creation, and Neighbour records what it could see at
 * that moment.
 */
using Engine;
using Game.Core;

namespace Game.Tests.Core;

public sealed class SingletonTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ADuplicateSingletonIsDestroyedWithItsObject()
    {
        var first = new Service();
        Scenes.Add(new SceneObject { Components = [first] });
        var second = new SceneObject { Name = "Second", Components = [new Service()] };
        var neighbour = new Neighbour();
        Scenes.Add(new SceneObject { Children = [second, new SceneObject { Components = [neighbour] }] });

        Assert.Same(first, Service.Instance);
        Assert.True(second.IsDestroyed);
        // Only the object holding the duplicate is destroyed; its sibling under the same parent
        // must still be created.
        Assert.True(neighbour.IsCreated);
    }

    [Fact]
    public void AMissingSingletonIsAnErrorThatNamesIt()
    {
        Assert.Contains(nameof(Service), Assert.Throws<InvalidOperationException>(() => Service.Instance).Message);
        var service = new Service();
        Scenes.Add(new SceneObject { Components = [service] });
        Assert.Same(service, Service.Instance);
        service.Object.DestroyNow();
        // A destroyed instance must not be handed out any longer.
        Assert.Throws<InvalidOperationException>(() => Service.Instance);
    }

    [Fact]
    public void ASingletonIsFoundWhileItsSceneIsBeingBuilt()
    {
        var service = new Service();
        var early = new Neighbour();
        Scenes.Add(new SceneObject { Components = [early], Children = [new SceneObject { Components = [service] }] });
        // The service sits in a child object, and the lookup comes from a component of its parent
        // while the tree is still being added.
        Assert.Same(service, early.Found);
    }

    private sealed class Service : Singleton<Service>;

    private sealed class Neighbour : Component
    {
        public bool IsCreated { get; private set; }

        public Service? Found { get; private set; }

        /// <summary>
        /// Looks the service up during creation, so a Neighbour can be added only where a Service
        /// exists or is part of the same tree.
        /// </summary>
        protected override void OnCreated()
        {
            IsCreated = true;
            Found = Service.Instance;
        }
    }
}
