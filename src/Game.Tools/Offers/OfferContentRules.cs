/*
 * Cross-checks the offer tables with the store catalogue: every product id an offer names must
 * exist, each timeline set must be long enough, and the energy jar's product must grant what the
 * jar collects.
 */
using Game.Offers;

namespace Game.Tools;

internal sealed class OfferContentRules : IContentRules
{
    public IEnumerable<string> Check()
    {
        var catalogue = IAPProductContainer.LoadCatalogue();
        var timeline = TimelineOfferConfig.Current;
        var jar = EnergyJarOfferConfig.Current;
        (string File, IEnumerable<string> Ids)[] references =
        [
            ("timeline", timeline.TimelineOfferProductContainers.SelectMany(static set => set.Products)),
            ("one_plus_one", OnePlusOneOfferConfig.Current.OfferContainers.Select(static container => container.ProductId)),
            ("chain", ChainOfferSystemConfig.Current.ChainOfferProductsLists.SelectMany(static list => list.Products).Select(static link => link.ProductId).Except([""])),
            ("energy_jar", [jar.ProductId]),
        ];
        // Except returns distinct ids, so a missing chain product is reported once however many
        // links name it, while a timeline product is reported for each use.
        foreach (var (file, id) in references.SelectMany(entry => entry.Ids.Where(id => catalogue.Find(id) == null).Select(id => (entry.File, id))))
        {
            yield return $"tables/offers/{file}.json: The catalogue has no product '{id}'.";
        }

        // Every product set is held against every listed point: a point for timeline 3 fails as
        // soon as one set has only two products.
        if (timeline.TimelineOfferProductContainers.Exists(set => timeline.TimelineEraLevelConfig.Exists(point => point.Timeline > set.Products.Count)))
        {
            yield return "tables/offers/timeline.json: Products needs an entry for every listed timeline.";
        }

        // A missing product is skipped here because the loop above has already reported it. The
        // pattern demands a single item, so energy plus anything else fails too.
        if (catalogue.Find(jar.ProductId) is { } product && !(product.Items is [EnergyItem energy] && energy.amount == jar.CollectCountToComplete))
        {
            yield return "tables/offers/energy_jar.json: The product must grant exactly CollectCountToComplete energy.";
        }
    }
}
