[assembly: System.Runtime.CompilerServices.InternalsVisibleTo("Zelk.Game.Tests")]
