using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>Says whether the crowd's shots will break the wall before a gate. It stands on the wall; above it, it would seem to belong to the gate behind.</summary>
public sealed class WallHealth : SceneObject
{
    private static readonly Vector3 _position = new(0, 0.4f, -0.8f);

    private readonly WorldProgressBar _progressBar = new(length: 3.8f, width: 0.7f, Color.FromHex("#FFB800"), tilt: 0) { LocalPosition = _position };
    private readonly ShootSign _sign = new() { LocalPosition = _position - new Vector3(0, 0, 0.05f) };
    private readonly int _maxHealth;

    public WallHealth(int health)
    {
        _maxHealth = Math.Max(1, health);
        Children = [_progressBar, _sign];
    }

    public void Show(int health)
    {
        _progressBar.FillTo(health / (float)_maxHealth);
        Active = health > 0;
    }

    /// <summary>Says that the crowd can no longer break the wall in time.</summary>
    public void ShowIfTooHard(bool isTooHard) => _sign.Show(isTooHard);

    private sealed class ShootSign : RoadSign
    {
        private readonly Label _text = new() { Anchor = Anchor.Fill, FontSize = 72, AutoSize = new(36, 72), Text = WorthSign.Shoot };

        public ShootSign()
        {
            Size = new(300, 90);
            Children = [_text];
        }

        public void Show(bool isTooHard)
        {
            _text.Text = isTooHard ? "Too hard!" : "Will open!";
            _text.Color = isTooHard ? RunFloatingTexts.Loss.Color : Color.White;
        }
    }
}
