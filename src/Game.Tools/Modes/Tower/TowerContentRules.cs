/*
 * Checks the tower and tower fund tables and yields a message for each problem found. Floors are
 * examined one by one for their rewards, then come the skies and boss health, and last the funds,
 * whose product ids FundRules compares with the store catalogue.
 */
using Game.Data;
using Game.Modes;
using Game.Offers;

namespace Game.Tools;

/// <summary>Checks that every floor pays, and that the funds cover all floors.</summary>
internal sealed class TowerContentRules : IContentRules
{
    public IEnumerable<string> Check()
    {
        var tower = TowerConfig.Current;
        var funds = TowerFundConfig.Current;
        for (int floor = 0; floor < tower.MaxLevel; floor++)
        {
            // A floor beyond the end of the list gives an empty result instead of an exception,
            // and so is reported like an empty entry.
            var currencies = tower.TowerRewardConfigsV2.ElementAtOrDefault(floor)?.Rewards.ConvertAll(static reward => reward.CurrencyType) ?? [];
            if (currencies.Count == 0 || currencies.Distinct().Count() < currencies.Count)
            {
                yield return $"tables/modes/tower.json: TowerRewardConfigsV2[{floor}] is empty or lists a currency twice";
            }

            if (floor == TowerConfig.PetBuildRewardFloorIndex && !currencies.Contains(CurrencyType.PetBuildToken))
            {
                yield return $"tables/modes/tower.json: Pet build tutorial expects build token reward at floor {floor}!";
            }
        }

        // The health of the first boss stands in for the whole configuration: zero or less is
        // reported as empty.
        if (tower.Skies.Count == 0 || tower.GetBossHealth(0) <= 0)
        {
            yield return "tables/modes/tower.json: Skies or BossHealthsIncreaseConfig is empty";
        }

        // With 4 funds of 50 units, for example, a tower of up to 200 floors passes and one of 201
        // fails.
        if (funds.TotalFundCount * funds.UnitsPerFund < tower.MaxLevel)
        {
            yield return "tables/modes/tower_fund.json: Funds must cover every floor";
        }

        if (funds.CompleteRewards.Exists(static reward => reward.Pet == null))
        {
            yield return "tables/modes/tower_fund.json: CompleteRewards names a pet without a configuration";
        }

        // The fund rules get only the catalogue's ids, not its products.
        foreach (string problem in FundRules.Check(funds, [.. IAPProductContainer.LoadCatalogue().Products.Select(static product => product.id)]))
        {
            yield return "tables/modes/tower_fund.json: " + problem;
        }
    }
}
