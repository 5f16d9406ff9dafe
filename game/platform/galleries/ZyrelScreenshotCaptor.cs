using System.Collections;

namespace Zyrel;

/// <summary>Writes a thank-you card for each row of a table. Developers start it from the gallery.</summary>
public sealed class ZyrelScreenshotCaptor : Component
{
    private const int IdColumn = 6;
    private const int NameColumn = 10;

    private string templateText = "";

    /// <summary>Sees the card, and nothing else.</summary>
    public Camera probe;
    public Text idText;

    /// <summary>Its fourth and fifth letter stand for the name: "To XX, thank you."</summary>
    public Text nameText;
    public string exportDirectory = "";

    /// <summary>One of the game's own tables.</summary>
    [Callable]
    public void Begin(string table) => Start(BatchProcessFromCsv(ContentFolder.PathOf(table)));

    /// <summary>A row that is too short, or whose number would lead out of the folder, is named and left out.</summary>
    public IEnumerator BatchProcessFromCsv(string csvPath)
    {
        foreach (var (index, row) in CsvReader.ReadFromPath(csvPath)!.GetRows().Index())
        {
            if (row.Length <= NameColumn || row[IdColumn] is not { Length: > 0 } id || !id.All(char.IsLetterOrDigit))
            {
                Log.Warning($"{csvPath}: row {index + 1} makes no card: {string.Join(',', row)}");
                continue;
            }
            var name = row[NameColumn][(row[NameColumn].IndexOf('/') + 1)..];
            idText.Words = $"NO.{id.PadLeft(5, '0')}";
            nameText.Words = string.Format(templateText, name);
            var path = Path.Combine(exportDirectory, $"ZyrelThanks_{id}.png");
            Log.Info($"{id} -> {name}\n{path}");
            yield return ExportScreenshotOnNextRender(path);
        }
    }

    /// <summary>Goes on when the next picture has been written.</summary>
    public IEnumerator ExportScreenshotOnNextRender(string path)
    {
        var isWritten = false;
        probe.TakePicture(picture =>
        {
            isWritten = true;
            picture.Save(path);
        });
        while (!isWritten) yield return null;
    }

    protected override void OnStart()
    {
        templateText = nameText.Words.Remove(3, 2).Insert(3, "{0}");
        if (exportDirectory == "") exportDirectory = Path.Combine(UserFiles.Folder, "Cards");
    }
}
