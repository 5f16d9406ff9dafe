namespace Zyrel;

/// <summary>Chains of numbers, each leading to the next: "1-2-3/1-4".</summary>
public partial struct IDChain
{
    public const char Separator_ID = '-';
    public const char Separator_Chain = '/';

    public string idChains;

    /// <summary>Takes the text as it is, for content files.</summary>
    public static IDChain? Parse(string text) => new() { idChains = text };
}
