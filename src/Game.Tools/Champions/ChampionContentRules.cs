using Engine;
using Game.Champions;
using Game.Core;

namespace Game.Tools;

/// <summary>What loading the champions' table can't verify.</summary>
internal sealed class ChampionContentRules : IContentRules
{
    private const string Table = "champions/champions";
    private const string File = $"tables/{Table}.json";

    public IEnumerable<string> Check()
    {
        var config = Tables.Get<ChampionsConfig>(Table);
        foreach (var type in Enum.GetValues<ChampionType>().Skip(1).Where(type => config.Champions.Count(champion => champion.ChampionType == type) != 1))
        {
            yield return $"{File}: Champions must list {type} exactly once";
        }

        foreach (var champion in config.Champions)
        {
            if (champion.SkillStrategies.Count != config.GetRequiredSkillCount())
            {
                yield return $"{File}: SkillStrategies of {champion.Name} needs one skill per entry of SkillsUnlockLevels";
            }

            if (!Settings.Get<ChampionsRemoteConfig>().TryGetChampionUnlockPrice(champion.ChampionType, out _))
            {
                yield return $"{File}: {champion.Name} has no price in {nameof(ChampionsRemoteData)}.{nameof(ChampionsRemoteData.ChampionUnlockPrices)}";
            }

            string[] models =
                [champion.ModelAsset, champion.WeaponDefinition.WeaponPrefab, champion.EntranceDrone, .. champion.SkillStrategies.Select(static skill => skill.Look.Model)];
            foreach (string model in models.Where(static model => model != "" && !Assets.Has<Model>(model)))
            {
                yield return $"{File}: {champion.Name} names the missing model {model}";
            }

            string[] clips = [ChampionWarrior.SkillAnimation, champion.EntranceAnimation];
            foreach (string clip in clips.Where(clip => Assets.Has<Model>(champion.ModelAsset) && Assets.Get<Model>(champion.ModelAsset).Find(clip) == null))
            {
                yield return $"{File}: the ModelAsset of {champion.Name} lacks the clip {clip}";
            }

            foreach (var skill in champion.SkillStrategies.Where(static skill => skill.Interval <= 0 || skill.GetDescription().Contains("<f")))
            {
                yield return $"{File}: {skill.Name} needs a positive Interval and a Description that names only its own fields";
            }
        }
    }
}
