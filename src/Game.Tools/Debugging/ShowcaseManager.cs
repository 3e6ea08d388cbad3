using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Tools;

/// <summary>Shows an object once for each cell of its texture atlas, in a column that scrolls with the wheel and the arrow keys.</summary>
/// <param name="objectToShowcase">Creates one copy. Its models bring the atlas as their texture.</param>
internal sealed class ShowcaseManager(Func<SceneObject> objectToShowcase) : SceneObject
{
    private const float ScrollSensitivity = 10;

    private Camera? _camera;
    private float _lowestCameraHeight;

    /// <summary>In degrees.</summary>
    public Vector3 ObjectRotation { get; init; }

    /// <summary>The distance between neighbouring copies.</summary>
    public float ObjectOffset { get; init; } = 2;

    /// <summary>The size of one atlas cell in texture coordinates.</summary>
    public float AtlasOffset { get; init; } = 0.0625f;

    public void SetupShowcase()
    {
        _camera = Camera.Main;
        this.KillAllChildrenImmediate();
        if (AtlasOffset <= 0 || _camera == null)
        {
            return;
        }

        _camera.WorldPosition = _camera.WorldPosition with { Y = 0 };
        float cells = 1 / AtlasOffset;
        for (int row = 0; row < cells; row++)
        {
            for (int column = 0; column < cells; column++)
            {
                var copy = Add(objectToShowcase());
                copy.Add(new AtlasOffsetCopier()).Init(new Vector2(row, column) * AtlasOffset);
                copy.LocalPosition = new(0, -(cells * row + column) * ObjectOffset, 0);
                copy.LocalAngles = ObjectRotation;
            }
        }

        _lowestCameraHeight = ObjectOffset - cells * cells * ObjectOffset;
    }

    protected override void Update()
    {
        if (_camera == null)
        {
            return;
        }

        Scroll(_camera, Input.WheelDelta.Y);
        Scroll(_camera, Input.IsKeyDown(Key.Up) ? Time.Delta : 0);
        Scroll(_camera, Input.IsKeyDown(Key.Down) ? -Time.Delta : 0);
        if (Input.WasPressed)
        {
            Contacts.Pick(_camera, Input.Pointer.Position, AtlasOffsetCopier.PickLayer)?.Object.Find<AtlasOffsetCopier>()?.CopyOffset();
        }
    }

    private void Scroll(Camera camera, float amount)
    {
        float height = camera.WorldPosition.Y + amount * ScrollSensitivity;
        if (height <= 0 && height >= _lowestCameraHeight)
        {
            camera.WorldPosition = camera.WorldPosition with { Y = height };
        }
    }
}
