using System.Numerics;

namespace Engine;

/// <summary>What the player does, from a device or from a test. All of it reaches the game in the next frame.</summary>
public sealed partial class Host
{
    /// <summary>Put a finger on the screen. Places are in canvas units: see <see cref="Engine.Screen.FromWindow"/>.</summary>
    public void Press(Vector2 at, int finger = 0) => Screen.Touching.Add(new(InputKind.Press, at, finger));

    /// <summary>Move a finger, or the mouse whether pressed or not.</summary>
    public void Move(Vector2 to, int finger = 0) => Screen.Touching.Add(new(InputKind.Move, to, finger));

    public void Release(int finger = 0) => Screen.Touching.Add(new(InputKind.Release, Finger: finger));

    /// <summary>Turn the mouse wheel: one notch up is (0, 1).</summary>
    public void Wheel(Vector2 notches) => Screen.Touching.Add(new(InputKind.Wheel, notches));

    public void Type(string text) => Screen.Touching.Add(new(InputKind.Text, Text: text));

    public void Press(Key key) => Screen.Touching.Add(new(InputKind.KeyDown, Key: key));

    public void Release(Key key) => Screen.Touching.Add(new(InputKind.KeyUp, Key: key));

    /// <summary>Tap on the middle of an element, as a player would: what lies over it gets the touch. Between frames it steps the two that a tap takes.</summary>
    public void Tap(Element element)
    {
        var middle = element.ToWorld(new(element.Rectangle.Center, 0));
        Press(new Vector2(middle.X, middle.Y));
        Release();
        if (!IsStepping)
        {
            Step();
            Step();
        }
    }
}
