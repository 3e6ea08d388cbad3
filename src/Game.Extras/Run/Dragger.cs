using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Extras;

/// <summary>Lets the pointer drag the object in a camera-facing plane. The object snaps back on release.</summary>
public sealed class Dragger : Component
{
    private Vector3 _startPos;
    private bool _isDragging;

    protected override void OnFirstFrame() => _startPos = Object.WorldPosition;

    protected override void Update()
    {
        if (Camera.Main is not { } camera)
        {
            return;
        }

        if (Input.WasPressed && !Input.IsOverElement && Contacts.Pick(camera, Input.Pointer.Position, Object.Layer)?.Owner == Object)
        {
            _isDragging = true;
            VaskLogger.Log("Drag started", LogCategoryType.Default);
        }

        if (!_isDragging)
        {
            return;
        }

        _isDragging = Input.IsDown;
        Object.WorldPosition = _isDragging
            ? camera.ToWorld(Input.Pointer.Position, Vector3.Dot(Object.WorldPosition - camera.WorldPosition, camera.Forward))
            : _startPos;
    }
}
