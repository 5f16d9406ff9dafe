using Zyrel.Texts;

// Moves the words that writers have put into config files and scenes to where all texts lie, and leaves their keys there:
//   dotnet run --project tools/texts
// With the tables of translators it then takes in what was changed in them, and brings them up to date:
//   dotnet run --project tools/texts -- FOLDER/ja-jp.csv
Log.Written += static line =>
{
    // A file with a mistake may have more in it than can be read, so whoever finds one writes nothing.
    if (line.Level == LogLevel.Error) throw new InvalidDataException(line.Text);
    Console.WriteLine(line.Text);
};
try
{
    L10NHelper.ProcessAllConfigDataStrings();
    L10NHelper.ExtractAllDialogOptionTextFromScenes();
    foreach (var table in args) UniLineTextBundle.SyncRecords(table);
    return 0;
}
catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
