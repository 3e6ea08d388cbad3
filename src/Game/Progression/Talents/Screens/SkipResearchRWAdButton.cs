/*
 * Offers a rewarded video that shortens one talent's research, with the minutes saved and the
 * daily count as its texts.
 */
using Engine;
using Game.Core;
using Game.Integration;
using Game.Integration.Screens;

namespace Game.Progression.Screens;

/// <summary>Shortens a running research for a video.</summary>
public sealed class SkipResearchRWAdButton() : RWAdButton(Tables.Get<RWAdSource>("ads/research_skip"), 58)
{
    public void Init(Talent talent)
    {
        // The reward command reads its target from this config, so the key must be set before the
        // button is used.
        RwAdSource!.GetCommandConfig<RWSkipResearchTimeCommandConfig>().TalentKey = talent.Key;
        Init();
    }

    public override void UpdateView()
    {
        Caption = $"Skip {TalentSystemConfig.Current.RwSkipResearchTime / 60:0.##} Minutes";
        ShowOffer($"{"RwIcon_Emoji".SpriteName()} {DailyCountText}");
    }
}
