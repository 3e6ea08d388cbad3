namespace OmbreluxSocial;

/// <summary>Which 2xx statuses an operation takes for a success.</summary>
internal enum SuccessRule
{
    /// <summary>200 brings a record; 201 is a success without one, whatever its body.</summary>
    Standard,

    /// <summary>Like <see cref="Standard"/>, but a readable body of a 201 is passed on.</summary>
    Tournament,

    /// <summary>Every 2xx brings a record.</summary>
    Any,
}
