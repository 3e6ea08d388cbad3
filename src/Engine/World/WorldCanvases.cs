using System.Numerics;

namespace Engine;

/// <summary>The canvases that stand in the world, such as the signs of gates.</summary>
internal sealed class WorldCanvases
{
    /// <summary>Metres before the camera, within which a text is too close to be read.</summary>
    private const float MinTextDepth = 2;

    private readonly List<Canvas> _canvases = [];
    private readonly List<(float Depth, WorldCanvasMesh Mesh)> _inSight = new(capacity: 256);
    private readonly VertexList _vertices = new(capacity: 16384);

    public void Add(Canvas canvas) => _canvases.Add(canvas);

    public void Remove(Canvas canvas) => _canvases.Remove(canvas);

    /// <summary>Sorts the canvases in sight back to front, and fades those whose text would cover that of a nearer one.</summary>
    public void Arrange(in CameraPose camera, TextSpace texts)
    {
        var forward = Vector3.Transform(Vector3.UnitZ, camera.Rotation);
        var (fogStart, fogEnd) = Sky.FogEnd > Sky.FogStart ? (Sky.FogStart, Sky.FogEnd) : (camera.Far, camera.Far + 1);
        _inSight.Clear();
        for (int i = _canvases.Count - 1; i >= 0; i--) // levels are built near to far, so reverse order is almost sorted
        {
            var position = _canvases[i].WorldPosition;
            var mesh = (WorldCanvasMesh)_canvases[i].OwnMesh!;
            if (Vector3.Dot(position - camera.Position, forward) < fogEnd)
            {
                InsertByDepth(mesh, Vector3.Dot(position, forward));
            }
            else
            {
                mesh.Prepare();
            }
        }

        float cameraDepth = Vector3.Dot(camera.Position, forward);
        for (int i = _inSight.Count - 1; i >= 0; i--)
        {
            float depth = _inSight[i].Depth - cameraDepth;
            float visibility = Math.Clamp((fogEnd - depth) / (fogEnd - fogStart), 0, 1);
            _inSight[i].Mesh.Arrange(texts, isInFront: depth > MinTextDepth, visibility);
        }
    }

    /// <summary>
    /// Draws the arranged canvases, using the frame's most recent view. Signs come last, because a health bar across a plus would turn it into
    /// a minus.
    /// </summary>
    public void Draw(Frame frame, Vector3 camera)
    {
        _vertices.Clear();
        DrawAll(frame, camera, signs: false);
        DrawAll(frame, camera, signs: true);
    }

    private void DrawAll(Frame frame, Vector3 camera, bool signs)
    {
        foreach (var (_, mesh) in _inSight)
        {
            if (mesh.Canvas.YieldsToNearer == signs)
            {
                mesh.DrawInto(frame, _vertices, camera);
            }
        }
    }

    private void InsertByDepth(WorldCanvasMesh mesh, float depth)
    {
        int index = _inSight.Count;
        while (index > 0 && _inSight[index - 1].Depth < depth)
        {
            index--;
        }

        _inSight.Insert(index, (depth, mesh));
    }
}
