using System.Numerics;
using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>Shows 3D models in the UI. It renders only while it is on screen.</summary>
    public class Stage : StageImage
    {
        private const float MaxGrowth = 1.2f;

        private bool _isShown;

        /// <summary>A row of pedestals, from left to right. A single one turns its model when the player drags.</summary>
        public Stage(float width, float height, int pedestals = 1)
            : this(new ModelToRawTextureRenderer(), width, height)
        {
            Pedestals = Renderer.AddPedestals(pedestals, width / height);
            if (pedestals == 1)
            {
                EnableRotation(Pedestals[0].Turntable);
            }
        }

        /// <summary>A stage that a feature's own renderer fills. The stage owns the renderer.</summary>
        public Stage(ModelToRawTextureRenderer renderer, float width, float height)
        {
            Renderer = renderer;
            Size = new(width, height);
        }

        public ModelToRawTextureRenderer Renderer { get; }

        public IReadOnlyList<Pedestal> Pedestals { get; } = [];

        /// <summary>The parent's height that the stage was designed for. On a narrow screen, where the parent is taller, the stage grows; 0 for a fixed size.</summary>
        public float DesignHeight { get; init; }

        public void EnableRotation(SceneObject target) => GetOrAdd<DisplayRotator>().Setup(target);

        /// <summary>Where a point of the stage appears, as the <see cref="Element.Position"/> of a centred child, for labels under models.</summary>
        public Vector2 ToPosition(Vector3 point) => Renderer.Project(point, ActualSize.X / ActualSize.Y) * ActualSize / 2;

        protected override void OnCreated()
        {
            // The renderer stays outside the UI tree, whose scale animations would distort its camera.
            Renderer.KeepAcrossScenes = true;
            Scenes.Add(Renderer);
            Renderer.Setup(this);
            Renderer.ToggleRendering(false);
        }

        protected override void Update()
        {
            SetShown(IsOnScreen());
            if (DesignHeight > 0)
            {
                float growth = Math.Clamp(((Element)Parent!).ActualSize.Y / DesignHeight, 1, MaxGrowth);
                LocalScale = LocalScale.X == growth ? LocalScale : new(growth);
            }
        }

        protected override void OnEnabled() => SetShown(IsOnScreen());

        protected override void OnDisabled() => SetShown(false);

        protected override void OnDestroyed() => Renderer.Destroy();

        private void SetShown(bool isShown)
        {
            if (isShown != _isShown)
            {
                _isShown = isShown;
                Renderer.ToggleRendering(isShown);
            }
        }

        /// <summary>Hidden tabs and parked panels stay active, so activity alone doesn't tell.</summary>
        private bool IsOnScreen()
        {
            for (Element? element = this; element != null; element = element.Parent as Element)
            {
                if (!element.Visible)
                {
                    return false;
                }
            }

            return GetCorner(2).X > 0 && GetCorner(0).X < Screen.Width;
        }
    }
}
