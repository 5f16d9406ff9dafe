namespace Zyrel.Tests;

public class MarkupTests
{
    /// <summary>Texts in quotes, marks by their kind.</summary>
    private static string Describe(string line) => string.Join(" ", DialogueLineInstructionBuilder.GetInstructionsFromLine(line).Select(instruction =>
        instruction is DialogueLineInstructionText text ? $"'{text.rawText}'" : instruction.GetType().Name.Replace("DialogueLineInstruction", "").Replace("DialogueInstruction", "")));

    [Theory]
    [InlineData("", "")]
    [InlineData("Forty-one gulls.", "'Forty-one gulls.'")]
    [InlineData("Good.[wait:0.6] It will feel useful.", "'Good.' Wait ' It will feel useful.'")]
    [InlineData("see [here and a:b", "'see [here and a:b'")]
    [InlineData("[text:a:b][bold:Stop][color:#ff0000:red:hot]", "'a:b' '<b>Stop</b>' '<color=#ff0000>red:hot</color>'")]
    [InlineData("x [y] z [wait:1]", "'x ' Invalid")]
    [InlineData("[Wait:1]", "Invalid")]
    [InlineData("[>:plimm][camera:]", "Subject Camera")]
    [InlineData("[bgm:dark][bgmsync:dark:0.5][bgmstop:2][bgmvolume:0.3][bgmstop]", "BGM BGM BGMStop BGMVolume '[bgmstop]'")]
    public void ALineIsTakenApart(string line, string parts)
    {
        using var game = new TestGame();
        Assert.Equal(parts, Describe(line));
    }

    [Theory]
    [InlineData("[camera:hall]", true)]
    [InlineData("[camera:hall:2:wait]", false)]
    [InlineData("[look:d]", true)]
    [InlineData("[look:ad]", false)]
    [InlineData("[moveto:rack:wait]", false)]
    [InlineData("[wait:1]", false)]
    public void SomeMarksHoldUpTheLine(string line, bool isImmediate) =>
        Assert.Equal(isImmediate, DialogueLineInstructionBuilder.GetInstructionsFromLine(line).Single().ImmediateInstruction);

    [Fact]
    public void WhatCannotBeReadIsReportedAndTheLineGoesOn()
    {
        using var game = new TestGame();
        Assert.Equal("TextSpeed 'on'", Describe("[textspeed:fast]on"));
        Assert.Equal("Invalid 'on'", Describe("[dance:now]on"));
        Assert.Contains(game.Lines, line => line.Text == "Invalid ParamFloat fast");
        Assert.Equal(["Invalid DialogueInstruction: dance:now"], game.Errors);
    }

    [Theory]
    [InlineData("abc", 3, "1 2 3")]
    [InlineData("<b>ab</b> cd", 5, "4 5 9 10 11 12")]
    [InlineData("<b></b>", 0, "0")]
    [InlineData("a <size=30>b</size>", 3, "1 2 11 12 19")]
    [InlineData("1 < 2", 5, "1 2 3 4 5")]
    public void TypingStepsOverTags(string text, int length, string places)
    {
        var typewriter = new TypewriterHelper();
        typewriter.InitText(text, isRichText: true);
        Assert.Equal(length, typewriter.TextLength);
        foreach (var place in places.Split(' '))
        {
            typewriter.StepTextCount();
            Assert.Equal(int.Parse(place), typewriter.ShownRawCount);
        }
        Assert.Equal(1, typewriter.Progress);
    }
}
