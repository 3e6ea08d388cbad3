using Engine;
using Game.Core;

namespace Game.Offers;

/// <summary>A list of products. Each file in <c>tables/products</c> is one; the catalogue is all of them together.</summary>
[WarmUp(Folder + "/offers")]
public sealed class IAPProductContainer
{
    public const string Folder = "products";

    public List<IAPProduct> Products = [];

    /// <summary>The currency of the prices.</summary>
    public string IsoCurrencyCode = "USD";

    public void AddProduct(IAPProduct product)
    {
        if (Products.Contains(product))
        {
            VaskLogger.Log(product.id + " is already in the list!", LogCategoryType.IAP);
            return;
        }

        if (Find(product.id) != null)
        {
            VaskLogger.Log(product.id + " is duplicated!", LogCategoryType.IAP);
        }

        Products.Add(product);
    }

    public IAPProduct? Find(string productId) => Products.Find(product => product.id == productId);

    /// <summary>Merges all product tables and sets each product's local price.</summary>
    internal static IAPProductContainer LoadCatalogue()
    {
        var catalogue = new IAPProductContainer();
        foreach (var table in Tables.NamesIn(Folder).Select(Tables.Get<IAPProductContainer>))
        {
            foreach (var product in table.Products)
            {
                product.Setup(product.Price, table.IsoCurrencyCode);
                catalogue.AddProduct(product);
            }
        }

        return catalogue;
    }
}
