namespace Zyrel.Tests;

public class MenuTests
{
    [Fact]
    public void OfTheListOfThanksOnlyTheNamesAreRead() =>
        Assert.Equal(["Dunvey, for counting", "Half a Scone", "The \"Sprat\""],
            ThanksList.Parse("who is thanked\n\"Dunvey, for counting\"\n\nHalf a Scone,and whoever had the other half\r\n\"\"\n\"The \"\"Sprat\"\"\"\n"));
}
