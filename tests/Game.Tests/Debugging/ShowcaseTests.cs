/*
 * Drives the showcase through the test host's keys, wheel and pointer, and reads the result from
 * the camera and the clipboard.
 */
using Engine;
using Game.Tools;

namespace Game.Tests.Debugging;

public sealed class ShowcaseTests
{
    [Fact]
    public void ScrollingStopsAtTheEndsAndAClickCopiesTheCellsOffset()
    {
        using var game = TestGame.WithoutBoot();
        var cube = new Model("Cube", [new(new(-0.5f), 0, 0, default), new(new(0.5f), 0, 0, default)], []);
        var camera = Scenes.Add(new Camera { OrthographicHeight = 9, LocalPosition = new(0, 3, -10) });
        var showcase = Scenes.Add(new ShowcaseManager(() => new SceneObject { Components = [new ModelView { Model = cube }] }));
        showcase.SetupShowcase();
        Assert.Equal(256, showcase.Children.Count);

        // The camera starts at height 3, but must rest at 0 here even though Up is held for 0.1 s.
        game.Host.Press(Key.Up);
        game.Wait(0.1f);
        game.Host.Release(Key.Up);
        Assert.Equal(0, camera.WorldPosition.Y);

        game.Host.Wheel(new(0, -3.4f));
        game.Wait(0.1f);
        // The screen's centre is clicked, so the wheel movement before decides which copy is hit.
        game.Host.Press(Screen.Size / 2);
        game.Wait(0.1f);
        Assert.Equal("(0.06, 0.06)", Desktop.Clipboard); // the copy at index 17
    }
}
