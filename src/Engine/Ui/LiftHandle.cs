/*
 * Moves an element to another layer on construction and remembers how to bring it back. The old
 * parent's layout stays suspended from then until Restore, so its other children keep their
 * places. Lifts of one element can nest and must be undone innermost first.
 */
using System.Numerics;

namespace Engine;

/// <summary>The saved state of an element that was lifted to another layer.</summary>
public readonly struct LiftHandle
{
    private readonly SceneObject? _parent;
    private readonly int _index;
    private readonly (Anchor, Vector2, Vector2, Vector2) _placement;
    private readonly Vector3 _scale;
    private readonly Quaternion _rotation;
    private readonly Layout? _layout;
    private readonly Element? _element;
    private readonly int _depth, _previousDepth;

    internal LiftHandle(Element element, Element layer)
    {
        _element = element;
        _parent = element.Parent;
        _index = element.SiblingIndex;
        _placement = element.Placement;
        _scale = element.LocalScale;
        _rotation = element.LocalRotation;
        _previousDepth = element.LiftDepth;
        // The depth identifies this lift. After a second lift the element is at 2, so the first
        // handle, holding 1, does nothing until the second is restored.
        _depth = element.LiftDepth + 1;
        element.LiftDepth = _depth;
        _layout = (_parent as Element)?.Layout;
        _layout?.SetSuspended(true);
        element.FreezeSize();
        element.SetParent(layer);
    }

    /// <summary>Restores the element's parent, sibling index and transform. Later calls do nothing.</summary>
    public void Restore()
    {
        if (_element == null || _element.LiftDepth != _depth)
        {
            return;
        }

        // Done before the alive check, so the suspend count is balanced even if the element was
        // destroyed meanwhile.
        _element.LiftDepth = _previousDepth;
        _layout?.SetSuspended(false);
        if (_element.IsAlive() && _parent is { IsDestroyed: false })
        {
            _element.SetParent(_parent, keepWorldTransform: false);
            _element.SiblingIndex = _index;
            _element.Placement = _placement;
            _element.LocalScale = _scale;
            _element.LocalRotation = _rotation;
        }
    }
}
