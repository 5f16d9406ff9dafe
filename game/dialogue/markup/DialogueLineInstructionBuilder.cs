namespace Zyrel;

/// <summary>Takes a line apart: "Hello[wait:0.5] there.[sound:knock]" is two texts with a pause between them, and a knock.</summary>
public static partial class DialogueLineInstructionBuilder
{
    private const char TokenOpen = '[';
    private const char TokenSplit = ':';
    private const char TokenClose = ']';

    public static IEnumerable<DialogueLineInstruction> GetInstructionsFromLine(string line) =>
        MakeTokensFromLine(line).Select(CreateInstructionFromToken);

    /// <summary>Texts as bare values, marks with their keys. A bracket that is no mark stays text.</summary>
    public static IEnumerable<DialogueToken> MakeTokensFromLine(string line)
    {
        for (var place = 0; place < line.Length;)
        {
            var open = line.IndexOf(TokenOpen, place);
            var split = open < 0 ? -1 : line.IndexOf(TokenSplit, open);
            var close = split < 0 ? -1 : line.IndexOf(TokenClose, split);
            if (close < 0)
            {
                yield return new(line[place..]);
                yield break;
            }
            if (open > place) yield return new(line[place..open]);
            yield return new(line[(open + 1)..split], line[(split + 1)..close]);
            place = close + 1;
        }
    }

    public static DialogueLineInstruction CreateInstructionFromToken(DialogueToken token)
    {
        if (token.key is not { } key) return new DialogueLineInstructionText(token.value);
        return tokenKeyDict.TryGetValue(key, out var create) ? create(new(token.value)) : new DialogueLineInstructionInvalid(key, token.value);
    }

    /// <summary>The value of a mark: one thing as a whole, or several with colons between them.</summary>
    internal readonly struct Value(string whole)
    {
        private readonly string[] parts = whole.Split(TokenSplit);

        public static implicit operator string(Value value) => value.ToString();

        public override string ToString() => whole;
        public string this[int index] => index < parts.Length ? parts[index] : "";

        /// <summary>All behind the first colon.</summary>
        public string Rest => string.Join(TokenSplit, parts.Skip(1));

        /// <summary>One of the numbers; a part that is missing counts as one that cannot be read.</summary>
        public float Number(int index, float otherwise) => DialogueToken.GetParamFloat(this[index], otherwise);
        public float OptionalNumber(int index, float otherwise) => index < parts.Length ? Number(index, otherwise) : otherwise;
        public bool Waits(int index) => this[index] == "wait";
    }
}
