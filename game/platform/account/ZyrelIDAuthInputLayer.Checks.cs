using System.Globalization;
using System.Text.RegularExpressions;

namespace Zyrel;

public sealed partial class ZyrelIDAuthInputLayer
{
    private const string CheckCharacters = "10X98765432";
    private static readonly int[] weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];

    [GeneratedRegex(@"\A[一-龥]{1,6}(·[一-龥]{1,6}){0,2}\z")]
    private static partial Regex NameForm { get; }

    /// <summary>Region, year, month, day, three digits and the check character.</summary>
    [GeneratedRegex(@"\A(1[1-5]|2[1-3]|3[1-7]|4[1-6]|5[0-4]|6[1-5]|71|8[12]|91)[0-9]{4}(18|19|20)[0-9]{2}(0[1-9]|1[0-2])(0[1-9]|[12][0-9]|3[01])[0-9]{3}[0-9Xx]\z")]
    private static partial Regex NumberForm { get; }

    /// <summary>What needs no service to be seen. Both fields may be wrong at once.</summary>
    public bool VerifyInput()
    {
        var isName = VerifyChineseName(nameInput.Value);
        if (!isName) AskAgain(nameInput, BadName);
        var fault = !VerifyID(idInput.Value) ? BadNumber : !VerifyAdult(idInput.Value) ? TooYoung : null;
        if (fault is not null) AskAgain(idInput, fault);
        return isName && fault is null;
    }

    public static bool VerifyChineseName(string? name) => name is { Length: >= 2 } && NameForm.IsMatch(name);

    public static bool VerifyID(string? number)
    {
        // The 30th of February has the right form, and is nobody's birthday.
        if (number is null || !NumberForm.IsMatch(number) || BirthdayOf(number) is null) return false;
        var sum = weights.Select((weight, place) => weight * (number[place] - '0')).Sum();
        if (char.ToUpperInvariant(number[17]) == CheckCharacters[sum % 11]) return true;
        Log.Info("id check match failed");
        return false;
    }

    /// <summary>From the first moment of the eighteenth birthday on.</summary>
    public static bool VerifyAdult(string number) => BirthdayOf(number) is { } birthday && DateTime.Now >= birthday.AddYears(18);

    private static DateTime? BirthdayOf(string number) =>
        DateTime.TryParseExact(number.AsSpan(6, 8), "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day) ? day : null;
}
