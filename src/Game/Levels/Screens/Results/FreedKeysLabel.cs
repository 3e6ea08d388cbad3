using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>Names the keys that the run has freed on the road.</summary>
public sealed class FreedKeysLabel : ResultsSection
{
    private static readonly CurrencyType[] _keys = [CurrencyType.CommonKey, CurrencyType.RareKey];

    private readonly Kit.Text _text = new(size: 40) { Size = new(940, 52), Color = Kit.PaleBlue };

    public FreedKeysLabel()
    {
        Size = _text.Size;
        Add(_text);
    }

    public override bool IsAboveEarnings => true;

    public override void Init()
    {
        var freed = _keys.Where(static key => GetAmount(key) > 0).ToList();
        Active = freed.Count > 0;
        _text.Text = string.Join("<space=1.5em>", freed.Select(static key =>
            $"{key.InlineIcon()} {$"+{GetAmount(key):0}".Color(Kit.Gold)} {GetName(key)}"));
    }

    private static string GetName(CurrencyType key) => RewardInfoAssetConfig.Current.Dictionary[key.AsRewardType()].Name;

    /// <summary>Without a part of a key, which opens nothing.</summary>
    private static float GetAmount(CurrencyType key) => MathF.Floor(CurrencyManager.Instance.GetCollectedAmountInLevel(key));
}
