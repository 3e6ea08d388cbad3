using Engine;
using Game.Ui;

namespace Game.Debugging.Screens;

/// <summary>Covers everything for good after the saved game has been reset.</summary>
public sealed class RestartWarning : Canvas
{
    public RestartWarning()
    {
        Name = "Debug Canvas";
        Order = CanvasOrder.Debug;
        KeepAcrossScenes = true;
        Children =
        [
            new Image { Anchor = Anchor.Fill, Color = Color.Black.Fade(0.7f) },
            new Label { Name = "Text", Anchor = Anchor.Fill, FontSize = 52, Text = "Please close the app and start again!" },
        ];
    }
}
