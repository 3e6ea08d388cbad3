/*
 * Shows one stat's change in this run as a signed percentage or as a factor. Show does the work on
 * each call: it rewrites the text only when the rounded percentage differs from the last one, but
 * sets the position regardless and returns 0 while the label is hidden.
 */
using System.Numerics;
using Engine;
using Game.Player;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>What gates have made of one stat in this run. Hidden while it is unchanged.</summary>
internal sealed class GainLabel : Element
{
    private const float Width = 166, Height = 74;

    private readonly bool _isFactor;
    private readonly Kit.Icon _icon;
    private readonly Kit.Text _text = new("+000%", size: 44);
    private int _percentage;
    private Tween _punch;

    /// <param name="isFactor">Shows "x2" instead of "+100%".</param>
    public GainLabel(string icon, bool isFactor = false)
    {
        _isFactor = isFactor;
        HitTest = HitTestMode.None;
        Active = false;
        Children = [(_icon = new Kit.Icon(icon, 50)).CenterAt(22, Height / 2), _text.At(46, 8, 116, 58)];
    }

    public string Icon { set => _icon.SetSprite(Assets.Get<Sprite>(value)); }

    /// <param name="gain">0.1 for a tenth more.</param>
    /// <returns>The width that it takes.</returns>
    public float Show(float gain, float x)
    {
        // Compares whole percents, so a step from 0.251 to 0.254 stays at 25 and neither rewrites
        // nor punches. The field starts at 0, which keeps an unchanged stat hidden.
        int percentage = (int)MathF.Round(100 * gain);
        if (percentage != _percentage)
        {
            _percentage = percentage;
            Active = percentage != 0;
            _text.Color = percentage > 0 ? RunFloatingTexts.Gain.Color : RunFloatingTexts.Loss.Color;
            if (_isFactor)
            {
                _text.Write($"x{1 + gain:0.#}");
            }
            else
            {
                // A negative number brings its own minus sign, so only a rise needs one added.
                _text.Write($"{(percentage > 0 ? "+" : "")}{percentage}%");
            }

            // Ends the last punch before the next, so that two never work on the scale together.
            _punch.Complete();
            _punch = _text.Punch(TransformChannel.Scale, new Vector3(0.4f), 0.3f, vibrato: 1);
        }

        this.At(x, 0, Width, Height);
        return Active ? Width : 0;
    }
}
